import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import { getFunctionScan, type QrScanResult, type ScanType } from '@/core/accounts/accountCodes';
import { i18n } from '@/i18n/i18n';

/** A scanner for accounts: `onScanned` receives the first code of the expected kind, once for each opening. */
export function useModalScanner(type: ScanType, onScanned: (scan: QrScanResult) => void) {
  const { open, scannerProps } = useScanner((text) => {
    const scan = getFunctionScan(type)(text);
    if (!scan) return i18n.warningMessage.invalidQRCode;
    onScanned(scan);
    return undefined;
  });
  const onOpenModal = async () => {
    if ((await requestCameraPermission()) === 'granted') open();
  };
  return { onOpenModal, scannerProps };
}
