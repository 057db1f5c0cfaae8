/**
 * While `isPreventAutoLock` is true, the app does not lock itself for a short stay in the background.
 * Set it just before a system dialog opens (permission, file picker), clear it once the dialog has answered or failed.
 */
export const AutoLockState = { isPreventAutoLock: false };

/** Runs what opens a system dialog, without the app locking itself behind it. */
export async function withoutAutoLock<Answer>(openDialog: () => Promise<Answer>): Promise<Answer> {
  AutoLockState.isPreventAutoLock = true;
  try {
    return await openDialog();
  } finally {
    AutoLockState.isPreventAutoLock = false;
  }
}
