import { wait } from '@/base/wait';
import type {
  ConfirmationRequest,
  EvmSendTransactionRequest,
  EvmSignatureRequest,
} from '@/core/messages/records/confirmations';
import { completeConfirmation } from '@/core/messages/requests';
import type { PopupNavigation } from '../ConfirmationBody';
import { EvmQr } from '../qr-signer/DisplayPayload';
import { APPROVAL_DELAY } from './approvalDelay';
import { SignArea } from './SignArea';

export interface EvmSignAreaProps {
  type: 'evmSignatureRequest' | 'evmSendTransactionRequest';
  request: ConfirmationRequest<EvmSignatureRequest | EvmSendTransactionRequest>;
  txExpirationTime?: number;
  navigation: PopupNavigation;
}

export function EvmSignArea({ type, request: { id, payload }, ...area }: EvmSignAreaProps) {
  return (
    <SignArea
      {...area}
      account={payload.account}
      isTransaction={type === 'evmSendTransactionRequest'}
      canApprove={payload.canSign}
      approve={async (signature = '') => {
        if (!signature) await wait(APPROVAL_DELAY);
        await completeConfirmation(type, { id, isApproved: true, payload: signature });
      }}
      cancel={() => completeConfirmation(type, { id, isApproved: false })}
      code={
        <EvmQr
          address={payload.account.address}
          hashPayload={payload.hashPayload}
          isMessage={type === 'evmSignatureRequest'}
        />
      }
      isReturning
    />
  );
}
