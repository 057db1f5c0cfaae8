/*
 * Draws one address book entry, marked as selected when its shown address is the one in the field.
 * A recent entry without a name shows its address alone; the others use the row that has a name.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import { AccountItemBase } from '@/components/design-system-ui/account-item/AccountItemBase';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { LateAvatar } from '@/components/select-items/LateAvatar';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { AddressBookItem } from './addressBookItems';

export interface AddressBookRowProps {
  item: AddressBookItem;
  /** The item's address as it is shown. */
  address: string;
  /** The address in the field. */
  value: string;
  onPress: () => void;
}

/**
 * Letter case in an Ethereum address is only a checksum, so `0xAB` and `0xab` at its start mean
 * the same. In SS58 case carries meaning, so other texts must match exactly.
 */
const isSameText = (address: string, value: string) =>
  isEthereumAddress(value) ? address.toLowerCase() === value.toLowerCase() : address === value;

export function AddressBookRow({ item, address, value, onPress }: AddressBookRowProps) {
  const { sizeLG } = useQuilletTheme().qlThemes;
  const row = {
    address,
    preventPrefix: true,
    leftItem: <LateAvatar address={address} size={sizeLG} />,
    isSelected: isSameText(address, value),
    onPress,
  };
  // Only the address identifies the row.
  return item.group === 'recent' && !item.name ? (
    <AccountItemBase {...row} addressPreLength={9} addressSufLength={9} />
  ) : (
    <AccountItemWithName {...row} accountName={item.name} fallbackName={false} />
  );
}
