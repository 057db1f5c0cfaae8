import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { store } from '@/core/store/store';
import { untilActive } from '@/platform/app-state/nextReturn';
import { deviceEvents } from '@/platform/device-events';
import { UNLOCK_MODAL_EVENT, type UnlockModalEvent } from './unlockEvents';
import { useAppLock } from './useAppLock';

/** Whether the sheet that is open was asked for here: who declines another one stays where he is. */
let isAsking = false;

/**
 * For a screen that shows nothing while the keyring is locked: asks for the password once the screen is in front, and
 * goes back when the user declines. The app's own lock comes first.
 */
export function useRequiredUnlock(isHeld: boolean): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { isLocked: isAppLocked } = useAppLock();

  const isDue = isHeld && isFocused && !isAppLocked;
  useEffect(() => {
    let isOver = false;
    const ask = async () => {
      await untilActive();
      // Whoever comes back may find the app's lock.
      if (isOver || store.getState().appState.isLocked) return;
      isAsking = true;
      navigation.navigate('UnlockModal', { isUpdateBiometric: false });
    };
    if (isDue) void ask();
    return () => {
      isOver = true;
    };
  }, [isDue, navigation]);

  const onEnd = useEffectEvent(({ type }: UnlockModalEvent) => {
    if (type === 'onCancel' && isHeld && isAsking) navigation.goBack();
    // The screens beneath this one hear of it, too, and have to go as well.
    setTimeout(() => (isAsking = false));
  });
  useEffect(() => deviceEvents.on(UNLOCK_MODAL_EVENT, (event: UnlockModalEvent) => onEnd(event)), []);
}
