import { useEffect } from 'react';
import { AutoLockState } from '@/base/AutoLockState';
import { keyringLock } from '@/core/messages/requests';
import { LockTimeout } from '@/core/store/LockTimeout';
import { updateLockState } from '@/core/store/slices/appState';
import { updateAutoLockTime } from '@/core/store/slices/mobileSettings';
import { dispatch, store, useAppSelector } from '@/core/store/store';
import { onAppStateChange } from '@/platform/app-state';
import type { AppPhase } from '@/platform/app-state/types';

const MINUTE = 60_000;
/** In minutes: with auto-lock "always" a trip to a system dialog, such as the choice of a file, may take so long. */
const DIALOG_TIME = 2;

function lockWithKeyring(): void {
  if (store.getState().accountState.isLocked) dispatch(updateLockState(true));
}

function lockAll(): void {
  if (!store.getState().accountState.hasMasterPassword) return;
  dispatch(updateLockState(true));
  keyringLock().catch(() => undefined);
}

/**
 * Locks the app around its stay in the background: when the keyring is locked by then, and after the auto-lock time in
 * any case, since the engine may have slept all along.
 */
function watchAppState(): () => void {
  let isCheckPending = false;
  /** Absent while the app is in front. */
  let left: { at: number; isForDialog: boolean } | undefined;

  return onAppStateChange((appState: AppPhase) => {
    const { timeAutoLock, isUseBiometric } = store.getState().mobileSettings;
    if (appState === 'background') {
      left = { at: Date.now(), isForDialog: AutoLockState.isPreventAutoLock };
    } else if (appState === 'active' && left) {
      const allowed = timeAutoLock === LockTimeout.ALWAYS && left.isForDialog ? DIALOG_TIME : timeAutoLock;
      const away = Date.now() - left.at;
      // A clock that was put back doesn't tell how long it was.
      const isOver = timeAutoLock !== LockTimeout.NEVER && (away < 0 || away >= allowed * MINUTE);
      left = undefined;
      if (isOver) lockAll();
    }

    if (AutoLockState.isPreventAutoLock) return;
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
