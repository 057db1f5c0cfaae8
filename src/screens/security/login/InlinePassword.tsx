import { KeyIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { SecretInput, type SecretInputProps } from '@/components/password/SecretInput';
import { DisabledStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const KEY_WIDTH = 32;

export interface InlinePasswordProps extends Omit<SecretInputProps, 'isEyeOpenWhileShown'> {
  /** Only looks so: see `isBusy`. */
  disabled?: boolean;
}

/** The password field of the unlock screen: a frame shows the focus. */
export function InlinePassword({
  disabled = false,
  onFocus,
  onBlur,
  containerStyle,
  ...inputProps
}: InlinePasswordProps) {
  const { colorBgSecondary, colorPrimary, colorTextLight4, sizeXS, sizeSM } = useQuilletTheme().qlThemes;
  const [isFocused, setIsFocused] = useState(false);
  return (
    <SecretInput
      {...inputProps}
      isEyeOpenWhileShown
      onFocus={(event) => {
        setIsFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsFocused(false);
        onBlur?.(event);
      }}
      leftPart={<Icon phosphorIcon={KeyIcon} size="sm" iconColor={colorTextLight4} />}
      leftPartStyle={{ paddingLeft: sizeSM }}
      inputStyle={{ paddingLeft: sizeSM + KEY_WIDTH }}
      containerStyle={[
        { marginBottom: sizeXS, borderWidth: 1, borderColor: isFocused ? colorPrimary : colorBgSecondary },
        disabled && DisabledStyle,
        containerStyle,
      ]}
    />
  );
}
