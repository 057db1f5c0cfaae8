/*
 * Shares a scanner's state and callbacks down the tree. Without a provider the status is off and
 * the callbacks do nothing.
 */
import { createContext } from 'react';

export interface QrScannerContextValue {
  value?: string;
  status: 'on' | 'off';
  open: () => void;
  onScanned: (value: string) => void;
  onClosed: () => void;
}

export const QrScannerContext = createContext<QrScannerContextValue>({
  status: 'off',
  open: () => undefined,
  onScanned: () => undefined,
  onClosed: () => undefined,
});
