import type { NavigationProp } from '@react-navigation/native';
import { CaretDownIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { ActivityIndicator, Avatar, Icon } from '@/components/design-system-ui';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import type { RootStackParamList } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';

interface AccountSettingButtonProps {
  navigation: Pick<NavigationProp<RootStackParamList>, 'navigate'>;
  style?: StyleProp<ViewStyle>;
}

/** The account that sites get first, and the way to another one. */
export function AccountSettingButton({ navigation, style }: AccountSettingButtonProps) {
  const isReady = useAppSelector(({ accountState }) => accountState.isReady);
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={i18n.header.selectAccount}
      onPress={() => navigation.navigate('AccountsScreen', {})}
      style={[styles.row, style]}
    >
      {isAllAccount ? <AvatarGroup avatarSize={20} /> : <Avatar value={address} size={20} />}
      {!isReady && (
        <View style={styles.spinner}>
          <ActivityIndicator size={16} />
        </View>
      )}
      <Icon phosphorIcon={CaretDownIcon} customSize={12} weight="bold" />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 4 },
  spinner: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
});
