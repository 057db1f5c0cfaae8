import { createContext, type Dispatch, type ReactNode, useReducer, useState } from 'react';
import { store } from '@/core/store/store';
import type { QrRequest } from './codes/readPayload';
import {
  initialScannerState,
  reduceScanner,
  type ScannedCode,
  type ScannerEvent,
  type ScannerState,
} from './scannerState';
import { signRequest } from './signRequest';

const createOperations = (dispatch: Dispatch<ScannerEvent>) => ({
  readCode: (code: ScannedCode): void => {
    const { chainStore, accountState } = store.getState();
    dispatch({ type: 'codeRead', code, chains: chainStore.chainInfoMap, accounts: accountState.accounts });
  },
  /** Rejects with a text for the user. */
  signDataLegacy: async (request: QrRequest, password: string): Promise<void> => {
    const { chainStore, accountState } = store.getState();
    const signed = await signRequest(request, chainStore, accountState.accounts, password);
    dispatch({ type: 'requestSigned', request, ...signed });
  },
  /** Back to the first step, without a request or a part of one. */
  cleanup: (): void => dispatch({ type: 'left' }),
});

export type ScannerContextValue = { state: ScannerState } & ReturnType<typeof createOperations>;

export const ScannerContext = createContext<ScannerContextValue>({
  state: initialScannerState,
  ...createOperations(() => undefined),
});

/** What this wallet signs for another one whose codes it reads. */
export function ScannerContextProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(reduceScanner, initialScannerState);
  const [operations] = useState(() => createOperations(dispatch));
  return <ScannerContext value={{ state, ...operations }}>{children}</ScannerContext>;
}
