import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { toast } from '@/core/toast/toast';
import { getAccountRefusal } from './getAccountRefusal';
import type { TransactionKind } from './kinds';

/**
 * Runs an action only for an account that can carry it out, and says otherwise why not.
 *
 * @param template the reason, with "{{accountTitle}}" for the kind of account
 */
export function usePreCheckAction(address: string, isAllBlocked = true, template?: string) {
  const account = useGetAccountByAddress(address);
  return (action: () => void, kind: TransactionKind) => () => {
    const refusal = account ? getAccountRefusal(account, kind, isAllBlocked, template) : 'Account not exists';
    if (refusal === null) {
      action();
      return;
    }
    toast.hideAll();
    toast.show(refusal);
  };
}
