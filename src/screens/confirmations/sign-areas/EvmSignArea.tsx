import { wait } from '@/base/wait';
import type {
  ConfirmationRequest,
  EvmSendTransactionRequest,
  EvmSignatureRequest,
} from '@/core/messages/records/confirmations';
import { completeConfirmation } from '@/core/messages/requests';
import type { PopupNavigation } from '../ConfirmationBody';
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
      canApprove={payload.canSign}
      approve={async () => {
        await wait(APPROVAL_DELAY);
        await completeConfirmation(type, { id, isApproved: true, payload: '' });
      }}
      cancel={() => completeConfirmation(type, { id, isApproved: false })}
      isReturning
    />
  );
}
