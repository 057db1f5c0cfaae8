import { useIsReadOnlyAccount } from '@/core/accounts/useIsReadOnlyAccount';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';

/** Runs an action for all accounts but those that can only be watched. Sheets can have toasts of their own. */
export function usePreCheckReadOnly(
  ownToast: Pick<typeof toast, 'hideAll' | 'show'> | undefined,
  address: string,
  message?: string,
) {
  const isReadOnly = useIsReadOnlyAccount(address);
  return (action: () => void) => () => {
    if (!isReadOnly) {
      action();
      return;
    }
    const { hideAll, show } = ownToast ?? toast;
    hideAll();
    show(message ?? i18n.notificationMessage.watchOnlyNoti);
  };
}
