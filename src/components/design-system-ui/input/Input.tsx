import type { ReactNode, Ref } from 'react';
import {
  TextInput,
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { platformName } from '@/platform/platform-name';
import { DisabledStyle, FontMedium } from '@/theme/sharedStyles';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Field } from './Field';

const TEXT_HEIGHT = 48;
const LABEL_HEIGHT = 24;

/** Where the text style and the editable flag come from the component, they can't be passed. */
export interface InputProps extends Omit<TextInputProps, 'style' | 'editable' | 'readOnly'> {
  ref?: Ref<TextInputInstance>;
  label?: string;
  isError?: boolean;
  /** Not to be edited, but looks as usual. */
  readonly?: boolean;
  /** Not to be edited, and the whole field is dimmed. */
  disabled?: boolean;
  /** The parts lie over the text's ends: make room for them with a padding in `inputStyle`. */
  leftPart?: ReactNode;
  rightPart?: ReactNode;
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  leftPartStyle?: StyleProp<ViewStyle>;
  rightPartStyle?: StyleProp<ViewStyle>;
}

export function Input({
  label,
  isError = false,
  readonly = false,
  disabled = false,
  leftPart,
  rightPart,
  inputStyle,
  containerStyle,
  leftPartStyle,
  rightPartStyle,
  ...inputProps
}: InputProps) {
  const { qlThemes } = useQuilletTheme();
  const styles = createStyles(qlThemes, label ? LABEL_HEIGHT : 0);
  return (
    <Field label={label} labelStyle={styles.label} style={[disabled && DisabledStyle, containerStyle]}>
      {!!leftPart && <View style={[styles.part, styles.leftPart, leftPartStyle]}>{leftPart}</View>}
      <TextInput
        allowFontScaling={ALLOW_FONT_SCALING}
        accessibilityLabel={label}
        placeholderTextColor={qlThemes.colorTextLight4}
        {...inputProps}
        editable={!disabled && !readonly}
        style={[styles.input, { color: isError ? qlThemes.colorError : qlThemes.colorTextLight1 }, inputStyle]}
      />
      {!!rightPart && <View style={[styles.part, styles.rightPart, rightPartStyle]}>{rightPart}</View>}
    </Field>
  );
}

const createStyles = (theme: ThemeTokens, labelHeight: number) => ({
  label: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 } satisfies TextStyle,
  input: {
    ...FontMedium,
    zIndex: 2,
    fontSize: theme.fontSize,
    // iOS draws the text below the middle of a taller line.
    lineHeight: platformName === 'ios' ? 17 : theme.fontSize * theme.lineHeight,
    paddingTop: labelHeight + 13,
    paddingBottom: 13,
    paddingHorizontal: theme.paddingSM,
    height: labelHeight + TEXT_HEIGHT,
  } satisfies TextStyle,
  part: {
    position: 'absolute',
    top: labelHeight,
    height: TEXT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
  } satisfies ViewStyle,
  leftPart: { left: 0 },
  rightPart: { right: 0, zIndex: 2 },
});
