import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';

/** Opens the ways to send tokens (or those that the slug names), unless the account can only be watched. */
export function useTransferActions(slug?: string) {
  const navigation = useNavigation();
  const isReadOnly = useAppSelector(({ accountState }) => accountState.currentAccount?.isReadOnly);
  const open = (screen: 'SendFund' | 'Bridge') => {
    if (isReadOnly) {
      toast.hideAll();
      toast.show(i18n.notificationMessage.watchOnlyNoti);
      return;
    }
    navigation.navigate('Drawer', { screen: 'TransactionAction', params: { screen, params: slug ? { slug } : {} } });
  };
  return { onOpenSendFund: () => open('SendFund'), onOpenBridgeFund: () => open('Bridge') };
}
