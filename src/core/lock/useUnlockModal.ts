import { useEffect, useEffectEvent, useState } from 'react';
import type { RootStackParamList } from '@/core/navigation/routes';
import { store } from '@/core/store/store';
import { deviceEvents } from '@/platform/device-events';
import { dismissKeyboard } from '@/platform/keyboard';
import { createUnlockRequest, type GuardedAction } from './createUnlockRequest';
import { UNLOCK_MODAL_EVENT, type UnlockModalEvent } from './unlockEvents';

interface Navigation {
  navigate: (name: 'UnlockModal', params: RootStackParamList['UnlockModal']) => void;
}

/**
 * Guards what needs the keyring: `onPress(action)` gives a button's handler, which asks for the master password first
 * when the keyring is locked. The unlock event reaches every screen that uses this.
 *
 * @param setBusy called with false when the user declines
 * @param isUpdateBiometric ask in any case, and hand the password to the action
 * @param onCancel called first when the user declines
 */
export function useUnlockModal(
  navigation: Navigation,
  setBusy?: (isBusy: false) => void,
  isUpdateBiometric = false,
  onCancel?: () => void,
) {
  const [request] = useState(createUnlockRequest);

  const cancel = () => {
    setBusy?.(false);
    request.cancel();
  };

  const onEnd = useEffectEvent((event: UnlockModalEvent) => {
    if (event.type === 'onComplete') {
      request.complete(event.password);
    } else {
      onCancel?.();
      cancel();
    }
  });
  useEffect(() => deviceEvents.on(UNLOCK_MODAL_EVENT, (event: UnlockModalEvent) => onEnd(event)), []);

  const openSheet = (): boolean => {
    const { hasMasterPassword, isLocked } = store.getState().accountState;
    const isNeeded = isUpdateBiometric || (hasMasterPassword && isLocked);
    if (isNeeded) navigation.navigate('UnlockModal', { isUpdateBiometric });
    return isNeeded;
  };

  return {
    onPress: (action: GuardedAction) => () => {
      dismissKeyboard();
      return request.ask(action, openSheet);
    },
    onHideModal: cancel,
  };
}
