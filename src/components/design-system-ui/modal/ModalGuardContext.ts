import { createContext } from 'react';

export interface ModalGuard {
  /** The app lock, not the lock of the keyring. */
  isLocked: boolean;
  /** How many requests wait for the user's confirmation. */
  requestCount: number;
}

/** When the user is needed elsewhere, modals hide and come back afterwards. The shell provides the real values. */
export const ModalGuardContext = createContext<ModalGuard>({ isLocked: false, requestCount: 0 });
