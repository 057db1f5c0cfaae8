/*
 * Fits an account record to the shared account row. The address serves as the key of the
 * selection, and a press goes through `pressRow`, which reports the account and then asks for the
 * sheet to close.
 */
import { StyleSheet } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { isSelected } from '@/components/select-modal/selectionMap';
import { pressRow, type AccountRecord, type ChooserRowProps } from './chooserRows';
import { LateAvatar } from './LateAvatar';

/**
 * Given to both the row and the avatar, so the space and the picture agree.
 */
const AVATAR_SIZE = 24;

export function AccountSelectItem<Account extends AccountRecord>(props: ChooserRowProps<Account>) {
  // `props` stays whole because `pressRow` needs the callbacks as well as the item.
  const { item, selectedValueMap } = props;
  return (
    <AccountItemWithName
      address={item.address}
      accountName={item.name}
      avatarSize={AVATAR_SIZE}
      leftItem={
        // "All accounts" has a group of faces instead, which the row draws itself.
        isAccountAll(item.address) ? undefined : <LateAvatar address={item.address} size={AVATAR_SIZE} />
      }
      isSelected={isSelected(selectedValueMap, item.address)}
      onPress={() => pressRow(props)}
      customStyle={styles}
    />
  );
}

/**
 * Handed over as a whole in `customStyle`, so the name `container` matters to the row that
 * receives it.
 */
const styles = StyleSheet.create({
  container: { marginBottom: 8, marginHorizontal: 16 },
});
