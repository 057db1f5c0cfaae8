import type { ValueOf } from '@/base/ValueOf';

/** How far the app has come with a payload that it signs for another wallet. */
export const SCANNER_QR_STEP = {
  /** The camera reads the payload. */
  SCAN_STEP: 'SCAN_STEP',
  /** It was read, and its sender is an account whose key the wallet holds. */
  CONFIRM_STEP: 'CONFIRM_STEP',
  /** It was signed. */
  FINAL_STEP: 'FINAL_STEP',
} as const;
export type ScannerQrStep = ValueOf<typeof SCANNER_QR_STEP>;
