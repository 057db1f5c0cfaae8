/*
 * Gives SecretInput the theme's placeholder color, a bottom margin and an optional dimmed look.
 */
import { DisabledStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SecretInput, type SecretInputProps } from './SecretInput';

/**
 * With isEyeOpenWhileShown left out, SecretInput keeps its default: an open eye while the text is
 * hidden, a struck one while it is shown.
 */
export interface PasswordFieldProps extends Omit<SecretInputProps, 'isEyeOpenWhileShown'> {
  /** Only looks so: see `isBusy`. */
  disabled?: boolean;
}

export function PasswordField({ disabled = false, containerStyle, ...inputProps }: PasswordFieldProps) {
  const { sizeXS, colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <SecretInput
      placeholderTextColor={colorTextTertiary}
      {...inputProps}
      containerStyle={[{ marginBottom: sizeXS }, disabled && DisabledStyle, containerStyle]}
    />
  );
}
