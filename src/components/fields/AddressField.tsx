/*
 * Shows an account as a read-only row: avatar, name with address or the address alone, and an icon
 * button. The address is first rewritten for the network, if a prefix is given, and then
 * shortened. `FieldRow` does the drawing.
 */
import { InfoIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { toShort } from '@/base/toShort';
import { Avatar, Button, Icon } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { FieldBaseProps } from './FieldBase';
import { FieldRow } from './FieldRow';
import { NamedAddress } from './NamedAddress';

export interface AddressFieldProps extends Omit<FieldBaseProps, 'children'> {
  address: string;
  /** The address is shown as it is written with this SS58 prefix. */
  networkPrefix?: number;
  name?: string;
  /**
   * When not empty, it takes the place of both name and address.
   */
  placeholder?: string;
  showAvatar?: boolean;
  showRightIcon?: boolean;
  rightIcon?: PhosphorIcon;
  onPressRightIcon?: () => void;
  disableRightIcon?: boolean;
  /**
   * Changes the colour of the text only; the button is disabled by `disableRightIcon`.
   */
  disableText?: boolean;
}

/** An account that can't be changed here. */
export function AddressField({
  address,
  networkPrefix,
  name,
  placeholder,
  showAvatar = true,
  showRightIcon = true,
  rightIcon = InfoIcon,
  onPressRightIcon,
  disableRightIcon,
  disableText = false,
  ...frameProps
}: AddressFieldProps) {
  const { colorTextLight2, colorTextLight3, colorTextLight4 } = useQuilletTheme().qlThemes;
  // Hiding the button changes the text colour too, just as `disableText` does.
  const textColor = showRightIcon && !disableText ? colorTextLight2 : colorTextLight4;
  // Compared with undefined because 0 is a valid SS58 prefix that a truthiness check would skip.
  // The avatar gets the address as it was passed in, so it doesn't depend on the prefix.
  const shownAddress = networkPrefix === undefined ? address : reformatAddress(address, networkPrefix);
  return (
    <FieldRow
      {...frameProps}
      picture={showAvatar && <Avatar value={address} size={frameProps.label ? 20 : 24} />}
      content={
        placeholder ||
        (name ? (
          <NamedAddress name={name} address={toShort(shownAddress)} color={textColor} maxNameWidth={70} />
        ) : (
          toShort(shownAddress, 10, 10)
        ))
      }
      textColor={textColor}
      button={
        showRightIcon && (
          <Button
            type="ghost"
            size="xs"
            disabled={disableRightIcon}
            icon={<Icon phosphorIcon={rightIcon} size="sm" iconColor={colorTextLight3} />}
            onPress={onPressRightIcon}
          />
        )
      }
    />
  );
}
