import { StyleSheet } from 'react-native';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { isSelected } from '@/components/select-modal/selectionMap';
import { pressRow, type AccountRecord, type ChooserRowProps } from './chooserRows';

export function AccountSelectItem<Account extends AccountRecord>(props: ChooserRowProps<Account>) {
  const { item, selectedValueMap } = props;
  return (
    <AccountItemWithName
      address={item.address}
      accountName={item.name}
      avatarSize={24}
      isSelected={isSelected(selectedValueMap, item.address)}
      onPress={() => pressRow(props)}
      customStyle={styles}
    />
  );
}

const styles = StyleSheet.create({ container: { marginBottom: 8, marginHorizontal: 16 } });
