import { useRef, useState } from 'react';
import type { AddressScannerProps } from './AddressScanner';

/** Undefined when the text was accepted, else what to tell the user. */
export type ScanRefusal = string | undefined;

/**
 * The state of an `AddressScanner` that acts on each code once: a code in view is reported every 100 ms, so reads are
 * left out while one is being handled and after one was accepted. After a refusal it reads on.
 */
export function useScanner(handle: (text: string) => ScanRefusal | Promise<ScanRefusal>) {
  const [isOpen, setIsOpen] = useState(false);
  const [error, setError] = useState<string>();
  // Not a state: the next read can come before the screen has followed.
  const session = useRef<{ isBusy: boolean }>(null);

  const open = () => {
    session.current = { isBusy: false };
    setIsOpen(true);
  };
  const close = () => {
    session.current = null;
    setError(undefined);
    setIsOpen(false);
  };

  const read = async (text: string) => {
    const current = session.current;
    if (!current || current.isBusy) return;
    current.isBusy = true;
    const refusal = await handle(text);
    if (session.current !== current) return;
    if (refusal === undefined) {
      close();
    } else {
      setError(refusal);
      current.isBusy = false;
    }
  };

  const scannerProps: AddressScannerProps = {
    qrModalVisible: isOpen,
    setQrModalVisible: (isVisible) => (isVisible ? open : close)(),
    onChangeAddress: (text) => void read(text),
    onPressCancel: close,
    error,
    isShowError: true,
  };
  return { open, scannerProps };
}
