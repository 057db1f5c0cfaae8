import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { deviceEvents } from '@/platform/device-events';
import { UNLOCK_MODAL_EVENT, type UnlockModalEvent } from './unlockEvents';
import { useAppLock } from './useAppLock';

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
    if (isDue) navigation.navigate('UnlockModal', { isUpdateBiometric: false });
  }, [isDue, navigation]);

  const onEnd = useEffectEvent(({ type }: UnlockModalEvent) => {
    if (type === 'onCancel' && isHeld) navigation.goBack();
  });
  useEffect(() => deviceEvents.on(UNLOCK_MODAL_EVENT, (event: UnlockModalEvent) => onEnd(event)), []);
}
