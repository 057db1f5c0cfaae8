/*
 * Draws a labeled single-line input in a fixed box, with optional parts on both sides of the text
 * and the error messages below the box. The text itself is not kept here: value, change handler
 * and ref arrive in the remaining props and go straight to TextInput.
 */
import type { ReactNode, Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { FieldErrors } from '@/components/fields/FieldErrors';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * Both omitted props have a substitute: isDisabled decides editable, and outerInputStyle is the
 * style of the text. editAccountInputStyle is for the box around it.
 */
export interface EditAccountInputTextProps extends Omit<TextInputProps, 'style' | 'editable'> {
  ref?: Ref<TextInputInstance>;
  label: string;
  prefix?: ReactNode;
  suffix?: ReactNode;
  isDisabled?: boolean;
  errorMessages?: string[];
  /** The keyboard's return key; the field keeps the focus. */
  onSubmitField?: () => void;
  editAccountInputStyle?: StyleProp<ViewStyle>;
  outerInputStyle?: StyleProp<TextStyle>;
}

/** The name of an account, to be typed. */
export function EditAccountInputText({
  label,
  prefix,
  suffix,
  isDisabled = false,
  errorMessages,
  onSubmitField,
  editAccountInputStyle,
  outerInputStyle,
  ...inputProps
}: EditAccountInputTextProps) {
  const { colorTextLight4 } = useQuilletTheme().qlThemes;
  // The place of a prop around the spread matters. Those before it, such as autoCorrect, are
  // defaults a caller may replace; those after it are fixed. So an onSubmitEditing from the caller
  // has no effect: onSubmitField is the way in.
  return (
    <>
      <View style={[styles.box, editAccountInputStyle]}>
        <TextComponent style={[styles.label, { color: colorTextLight4 }]}>{label}</TextComponent>
        <View style={styles.row}>
          {prefix}
          <TextInput
            accessibilityLabel={label}
            allowFontScaling={ALLOW_FONT_SCALING}
            autoCorrect={false}
            autoComplete="off"
            textContentType="oneTimeCode"
            {...inputProps}
            editable={!isDisabled}
            selectTextOnFocus={!isDisabled}
            blurOnSubmit={false}
            onSubmitEditing={onSubmitField}
            style={[styles.input, outerInputStyle]}
          />
          {suffix}
        </View>
      </View>
      <FieldErrors messages={errorMessages} />
    </>
  );
}

/**
 * The heights depend on each other: 64 less twice 6 of padding leaves 52, the label takes 20, and
 * the row gets 32 for a text line of 22. A larger label or font needs a higher box.
 */
const styles = StyleSheet.create({
  box: {
    height: 64,
    borderRadius: 8,
    backgroundColor: ColorMap.dark2,
    paddingHorizontal: 12,
    paddingVertical: 6,
    marginBottom: 8,
  },
  label: { ...FontMedium, fontSize: 12, lineHeight: 20 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  input: { ...FontMedium, flex: 1, padding: 0, marginRight: 8, fontSize: 14, lineHeight: 22, color: ColorMap.light },
});
