import { useContext, useState } from 'react';
import type { BitcoinConfirmationRequest } from '@/core/messages/records/confirmations';
import { completeConfirmationBitcoin } from '@/core/messages/requests';
import { toast } from '@/core/toast/toast';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import type { PopupNavigation } from '../ConfirmationBody';
import { EvmQr } from '../qr-signer/DisplayPayload';
import { SignArea } from './SignArea';

export interface BitcoinSignAreaProps {
  request: BitcoinConfirmationRequest;
  txExpirationTime?: number;
  navigation: PopupNavigation;
}

export function BitcoinSignArea({ request: { id, account, payload }, ...area }: BitcoinSignAreaProps) {
  const { isReady = false, webState } = useContext(WebRunnerContext);
  // A reload that comes later doesn't take the buttons away again.
  const [wasReady, setWasReady] = useState(isReady);
  if (isReady && !wasReady) setWasReady(true);

  const checkReadiness = (): boolean => {
    const isRunning = webState.status === 'crypto_ready';
    if (!isRunning) toast.show('System not ready, please wait...', { type: 'warning' });
    return isRunning;
  };

  const approve = async (signature = '') => {
    await completeConfirmationBitcoin({ bitcoinSendTransactionRequest: { id, isApproved: true, payload: signature } });
    toast.show(`Transaction ${signature ? 'signed' : 'approved'} successfully`, { type: 'success' });
  };

  return (
    <SignArea
      {...area}
      account={account}
      isTransaction
      canApprove={payload.canSign}
      isReady={wasReady}
      checkReadiness={checkReadiness}
      approve={approve}
      cancel={() => completeConfirmationBitcoin({ bitcoinSendTransactionRequest: { id, isApproved: false } })}
      code={<EvmQr address={account.address} hashPayload={payload.hashPayload} isMessage={false} />}
      isReturning
    />
  );
}
