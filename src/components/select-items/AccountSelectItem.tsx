import { StyleSheet, View } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { Avatar } from '@/components/design-system-ui/avatar/Avatar';
import { isSelected } from '@/components/select-modal/selectionMap';
import { pressRow, type AccountRecord, type ChooserRowProps } from './chooserRows';
import { LatePicture } from './LatePicture';

const AVATAR_SIZE = 24;

export function AccountSelectItem<Account extends AccountRecord>(props: ChooserRowProps<Account>) {
  const { item, selectedValueMap } = props;
  return (
    <AccountItemWithName
      address={item.address}
      accountName={item.name}
      avatarSize={AVATAR_SIZE}
      leftItem={
        // "All accounts" has a group of faces instead, which the row draws itself.
        isAccountAll(item.address) ? undefined : (
          <View style={styles.avatar}>
            <LatePicture left={0}>
              <Avatar value={item.address} size={AVATAR_SIZE} />
            </LatePicture>
          </View>
        )
      }
      isSelected={isSelected(selectedValueMap, item.address)}
      onPress={() => pressRow(props)}
      customStyle={styles}
    />
  );
}

const styles = StyleSheet.create({
  container: { marginBottom: 8, marginHorizontal: 16 },
  avatar: { width: AVATAR_SIZE, height: AVATAR_SIZE },
});
