import { useEffect } from 'react';
import { AutoLockState } from '@/base/AutoLockState';
import { keyringLock } from '@/core/messages/requests';
import { LockTimeout } from '@/core/store/LockTimeout';
import { updateLockState } from '@/core/store/slices/appState';
import { updateAutoLockTime } from '@/core/store/slices/mobileSettings';
import { dispatch, store, useAppSelector } from '@/core/store/store';
import { onAppStateChange } from '@/platform/app-state';
import type { AppState } from '@/platform/app-state/types';

function lockWithKeyring(): void {
  if (store.getState().accountState.isLocked) dispatch(updateLockState(true));
}

/** Locks the app around its stay in the background, when the keyring is locked by then. */
function watchAppState(): () => void {
  let isCheckPending = false;

  return onAppStateChange((appState: AppState) => {
    if (AutoLockState.isPreventAutoLock) return;
    const { timeAutoLock, isUseBiometric } = store.getState().mobileSettings;
    if (appState === 'background') {
      // The keyring reports this lock later: it counts at the return.
      if (timeAutoLock === LockTimeout.ALWAYS) keyringLock().catch(() => undefined);
      // The lock screen calls the sensor as soon as it opens, and that takes an app in front.
      isCheckPending = isUseBiometric;
      if (!isUseBiometric) lockWithKeyring();
    } else if (appState === 'active' && isCheckPending) {
      isCheckPending = false;
      lockWithKeyring();
    }
  });
}

/** The rules by which the app locks and unlocks itself. For the shell, once. */
export function useAutoLock(): void {
  const isKeyringLocked = useAppSelector(({ accountState }) => accountState.isLocked);
  const timeAutoLock = useAppSelector(({ mobileSettings }) => mobileSettings.timeAutoLock);

  useEffect(() => {
    // Only at the start: a keyring that locks later asks for the password where it is needed.
    lockWithKeyring();
    return watchAppState();
  }, []);

  useEffect(() => {
    if (!isKeyringLocked) dispatch(updateLockState(false));
  }, [isKeyringLocked]);

  useEffect(() => {
    // Other values are left over from earlier builds.
    if (typeof LockTimeout[timeAutoLock] !== 'string') dispatch(updateAutoLockTime(LockTimeout._15MINUTE));
  }, [timeAutoLock]);
}
