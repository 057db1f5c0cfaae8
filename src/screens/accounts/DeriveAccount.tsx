import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { wait } from '@/base/wait';
import { ActivityIndicator } from '@/components/design-system-ui';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { isDerivable } from '@/core/accounts/isDerivable';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { deriveAccountV3 } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { searchAccounts } from './listAccounts';
import { NoAccountFound } from './NoAccountFound';

/** In ms: the row shows that it is busy by then. */
const DERIVE_DELAY = 500;

/** Makes a further account of one that the user picks. */
export function DeriveAccount({ navigation }: ScreenProps<'DeriveAccount'>) {
  const theme = useQuilletTheme().qlThemes;
  const parents = useAppSelector(({ accountState }) => accountState.accounts).filter(isDerivable);
  const goHome = useGoHome();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  /** Empty while nothing is being made. */
  const [parentAddress, setParentAddress] = useState('');

  const derive = async (address: string) => {
    setParentAddress(address);
    await wait(DERIVE_DELAY);
    try {
      await deriveAccountV3({ address });
      goHome();
    } catch (error) {
      toast.show(explainError(error as Error, i18n.errorMessage.walletRestarted));
    }
    setParentAddress('');
  };
  const press = (address: string) => void afterUnlock(() => derive(address))()?.catch(() => undefined);

  const renderParent = ({ item: { address, name } }: { item: WalletAccount }) => {
    const isParent = address === parentAddress;
    return (
      <AccountItemWithName
        address={address}
        accountName={name}
        avatarSize={theme.sizeLG}
        rightItem={isParent ? <ActivityIndicator size={20} /> : undefined}
        onPress={parentAddress ? undefined : () => press(address)}
        customStyle={{
          container: [styles.row, !!parentAddress && !isParent && { opacity: theme.opacityDisable }],
        }}
      />
    );
  };

  return (
    <FlatListScreen
      title={i18n.header.selectAccount}
      onPressBack={() => navigation.goBack()}
      placeholder={i18n.placeholder.accountName}
      items={parents}
      searchFunction={searchAccounts}
      renderItem={renderParent}
      renderListEmptyComponent={() => <NoAccountFound />}
    />
  );
}

const styles = StyleSheet.create({ row: { marginHorizontal: 16, marginBottom: 8 } });
