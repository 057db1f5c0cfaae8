import { cancelRequest } from '@/core/confirmations/answerRequest';
import type { CompleteBitcoinConfirmationRequest, ConfirmationKind } from '@/core/messages/records/confirmations';
import { completeConfirmationBitcoin, rejectWalletConnectSession } from '@/core/messages/requests';

/** Refuses a request of any kind. */
export async function refuseRequest(kind: ConfirmationKind, id: string): Promise<void> {
  if (kind === 'connectWCRequest') await rejectWalletConnectSession({ id });
  else if (kind.startsWith('bitcoin'))
    await completeConfirmationBitcoin({
      [kind]: { id, isApproved: false },
    } as unknown as CompleteBitcoinConfirmationRequest);
  else await cancelRequest(kind, id);
}
