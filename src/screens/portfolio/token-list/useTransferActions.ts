import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';

interface TransferOptions {
  /** The tokens to send. */
  slug?: string;
  /** Runs the operation at once, or after the user's yes to a question. */
  askFirst?: (goOn: () => void) => void;
}

/** Opens the ways to send tokens, unless the account can only be watched. */
export function useTransferActions({ slug, askFirst = (goOn) => goOn() }: TransferOptions) {
  const navigation = useNavigation();
  const isReadOnly = useAppSelector(({ accountState }) => accountState.currentAccount?.isReadOnly);
  const open = (screen: 'SendFund' | 'Bridge') => {
    if (isReadOnly) {
      toast.hideAll();
      toast.show(i18n.notificationMessage.watchOnlyNoti);
      return;
    }
    askFirst(() =>
      navigation.navigate('Drawer', { screen: 'TransactionAction', params: { screen, params: slug ? { slug } : {} } }),
    );
  };
  return { onOpenSendFund: () => open('SendFund'), onOpenBridgeFund: () => open('Bridge') };
}
