import { useState } from 'react';
import { wait } from '@/base/wait';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { useScanner } from '@/components/scanner/useScanner';
import { i18n } from '@/i18n/i18n';
import type { ApprovalProps } from '../sign-areas/ApprovalProps';
import { ApproveButton } from '../sign-areas/ApproveButton';
import { DisplayPayloadModal } from './DisplayPayloadModal';
import { readSignature } from './readSignature';

/** In ms: the scanner has left the screen by then. */
const SCANNER_DELAY = 300;

/** Shows a cold device what to sign, and reads its signature back. */
export function QrApproval({ setIsBusy, checkDeadline, approve, code, navigation: _unused, ...button }: ApprovalProps) {
  const [isShown, setIsShown] = useState(false);

  const send = async (signature: string) => {
    setIsShown(false);
    setIsBusy(true);
    await wait(SCANNER_DELAY);
    if (await approve(signature)) setIsShown(true);
  };
  const { open, scannerProps } = useScanner((text) => {
    const signature = readSignature(text);
    if (!signature) return i18n.errorMessage.scanAgain;
    void send(signature);
    return undefined;
  });

  return (
    <>
      <ApproveButton
        {...button}
        onPress={() => {
          if (checkDeadline()) setIsShown(true);
        }}
      />
      <DisplayPayloadModal visible={isShown} setVisible={setIsShown} onOpenScan={open}>
        {code}
        <AddressScanner {...scannerProps} />
      </DisplayPayloadModal>
    </>
  );
}
