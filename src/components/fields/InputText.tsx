import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode, Ref } from 'react';
import type { KeyboardTypeOptions, StyleProp, TextInputInstance, ViewStyle } from 'react-native';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { Input } from '@/components/design-system-ui/input/Input';
import { DisabledStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FieldErrors } from './FieldErrors';

const LEFT_ICON_WIDTH = 32;
const RIGHT_ICON_WIDTH = 44;

export interface InputTextProps {
  ref?: Ref<TextInputInstance>;
  label?: string;
  placeholder?: string;
  /** The text, when the owner keeps it. */
  value?: string;
  /** The first text, when the field keeps it. */
  defaultValue?: string;
  onChangeText?: (text: string) => void;
  onEndEditing?: () => void;
  onBlur?: () => void;
  /** The keyboard's return key; the field keeps the focus. */
  onSubmitField?: () => void;
  errorMessages?: string[];
  /** Can't be edited. */
  isBusy?: boolean;
  /** Only looks so: see `isBusy`. */
  readonly?: boolean;
  /** Only looks so: see `isBusy`. */
  disabled?: boolean;
  leftIcon?: PhosphorIcon;
  rightIcon?: ReactNode;
  autoFocus?: boolean;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A line of text to be typed, with what is wrong with it underneath. */
export function InputText({
  value,
  defaultValue = '',
  onEndEditing,
  onBlur,
  onSubmitField,
  errorMessages = [],
  isBusy = false,
  readonly = false,
  disabled = false,
  leftIcon,
  rightIcon,
  containerStyle,
  ...inputProps
}: InputTextProps) {
  const { colorTextLight4, colorTextLight5, sizeXS, sizeSM } = useQuilletTheme().qlThemes;
  const hasErrors = errorMessages.length > 0;
  return (
    <>
      <Input
        {...inputProps}
        {...(value === undefined ? { defaultValue } : { value })}
        autoCorrect={false}
        autoCapitalize="none"
        selectionColor={colorTextLight4}
        selectTextOnFocus={!isBusy}
        readonly={isBusy}
        isError={hasErrors}
        // The browser has no event of its own for the end of editing.
        onBlur={() => {
          onEndEditing?.();
          onBlur?.();
        }}
        blurOnSubmit={false}
        onSubmitEditing={onSubmitField}
        leftPart={leftIcon && <Icon phosphorIcon={leftIcon} size="md" iconColor={colorTextLight5} />}
        leftPartStyle={{ paddingLeft: sizeSM }}
        rightPart={rightIcon}
        containerStyle={[{ marginBottom: sizeXS }, disabled && DisabledStyle, containerStyle]}
        inputStyle={[
          leftIcon && { paddingLeft: sizeSM + LEFT_ICON_WIDTH },
          !!rightIcon && { paddingRight: RIGHT_ICON_WIDTH },
          readonly && !hasErrors && { color: colorTextLight4 },
        ]}
      />
      <FieldErrors messages={errorMessages} />
    </>
  );
}
