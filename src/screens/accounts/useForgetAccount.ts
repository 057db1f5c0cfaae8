import { useState } from 'react';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { AccountSignMode } from '@/core/accounts/signMode';
import { useGetAccountSignModeByAddress } from '@/core/accounts/useGetAccountSignModeByAddress';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { forgetAccount } from '@/core/messages/requests';
import { useGoHome } from '@/core/navigation/useGoHome';
import { toast } from '@/core/toast/toast';

/**
 * Takes an account out of the wallet once the user has agreed, and has opened the keyring if it holds the account's key.
 * `confirmation` fits a `ForgetAccountSheet`.
 */
export function useForgetAccount(navigation: Parameters<typeof useUnlockModal>[0], address: string | undefined) {
  const [isForgetting, setIsForgetting] = useState(false);
  const goHome = useGoHome();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  const hasKey = useGetAccountSignModeByAddress(address) === AccountSignMode.PASSWORD;

  const forget = async (): Promise<void> => {
    if (!address) return;
    setIsForgetting(true);
    try {
      await forgetAccount(address);
      goHome();
    } catch (error) {
      toast.show(explainError(error as Error), { type: 'danger' });
    }
    setIsForgetting(false);
  };

  const { onPress: ask, ...confirmation } = useConfirmModal(() => {
    if (hasKey) void afterUnlock(forget)()?.catch(() => undefined);
    else void forget();
  });
  return { isForgetting, ask: () => void ask().catch(() => undefined), confirmation };
}
