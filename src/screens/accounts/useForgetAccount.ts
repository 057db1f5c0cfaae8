import { useState } from 'react';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { forgetAccount } from '@/core/messages/requests';
import { useGoHome } from '@/core/navigation/useGoHome';
import { toast } from '@/core/toast/toast';

/** Takes an account out of the wallet once the user has agreed. `confirmation` fits a `ForgetAccountSheet`. */
export function useForgetAccount(address: string | undefined) {
  const [isForgetting, setIsForgetting] = useState(false);
  const goHome = useGoHome();

  const forget = async (): Promise<void> => {
    if (!address) return;
    setIsForgetting(true);
    try {
      await forgetAccount(address);
      goHome();
    } catch (error) {
      toast.show((error as Error).message, { type: 'danger' });
    }
    setIsForgetting(false);
  };

  const { onPress: ask, ...confirmation } = useConfirmModal(() => void forget());
  return { isForgetting, ask: () => void ask().catch(() => undefined), confirmation };
}
