import { EyeIcon, EyeSlashIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Button } from '@/components/design-system-ui/button/Button';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { Input, type InputProps } from '@/components/design-system-ui/input/Input';
import { FieldErrors } from '@/components/fields/FieldErrors';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SecretInputProps extends Omit<InputProps, 'isError' | 'readonly' | 'rightPart' | 'secureTextEntry'> {
  /** The text, when the owner keeps it; `defaultValue` otherwise. */
  value?: string;
  errorMessages?: string[];
  /** Can't be edited, and stays hidden. */
  isBusy?: boolean;
  showEyeButton?: boolean;
  /** The keyboard's return key; the field keeps the focus. */
  onSubmitField?: () => void;
  /** The eye shows the current state, not what a press leads to. */
  isEyeOpenWhileShown?: boolean;
}

/** A line of text that nobody should read over the shoulder, with what is wrong with it underneath. */
export function SecretInput({
  errorMessages = [],
  isBusy = false,
  showEyeButton = true,
  onSubmitField,
  isEyeOpenWhileShown = false,
  inputStyle,
  ...inputProps
}: SecretInputProps) {
  const { colorTextLight4, controlHeight } = useQuilletTheme().qlThemes;
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <Input
        {...inputProps}
        isError={errorMessages.length > 0}
        readonly={isBusy}
        selectTextOnFocus={!isBusy}
        secureTextEntry={!isShown}
        // No suggestions, and nothing that the system would offer to store.
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="off"
        textContentType="oneTimeCode"
        blurOnSubmit={false}
        onSubmitEditing={onSubmitField}
        inputStyle={[showEyeButton && { paddingRight: controlHeight }, inputStyle]}
        rightPart={
          showEyeButton && (
            <Button
              type="ghost"
              size="xs"
              disabled={isBusy}
              accessibilityLabel={isShown ? i18n.common.hidePassword : i18n.common.showPassword}
              icon={
                <Icon
                  phosphorIcon={isShown === isEyeOpenWhileShown ? EyeIcon : EyeSlashIcon}
                  size="sm"
                  iconColor={colorTextLight4}
                />
              }
              onPress={() => setIsShown(!isShown)}
            />
          )
        }
      />
      <FieldErrors messages={errorMessages} />
    </>
  );
}
