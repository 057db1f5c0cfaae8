import { LockTimeout } from '@/core/store/LockTimeout';
import { updateLockState } from '@/core/store/slices/appState';
import { resetBrowserSetting } from '@/core/store/slices/browser';
import { updateAutoLockTime, updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, useAppSelector } from '@/core/store/store';

const lock = () => void dispatch(updateLockState(true));
const unlockApp = () => void dispatch(updateLockState(false));

function resetPinCode(): void {
  dispatch(updateLockState(false));
  dispatch(resetBrowserSetting());
  dispatch(updateUseBiometric(true));
  dispatch(updateAutoLockTime(LockTimeout._15MINUTE));
}

/** The lock of the app's screens. The keyring has one of its own, which decides whether the wallet can sign. */
export function useAppLock() {
  const isLocked = useAppSelector(({ appState }) => appState.isLocked);
  return { isLocked, lock, unlockApp, resetPinCode };
}
