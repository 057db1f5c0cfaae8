import type { WalletAccount } from '@/base/records/accounts';
import { isRawPayload } from '@/core/confirmations/isRawPayload';
import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import type { ConfirmationQueueItem } from '@/core/store/useConfirmationsInfo';

export interface SignCheck {
  account: WalletAccount;
  isMessage: boolean;
  canSign: boolean;
}

/** Who is asked to sign what; null for a request that needs no signature. */
export function checkSigner(confirmation: ConfirmationQueueItem): SignCheck | null {
  if (confirmation.type === 'signingRequest') {
    const { account, request } = confirmation.item;
    const isMessage = isRawPayload(request.payload);
    return { account, isMessage, canSign: !account.isReadOnly && !(isMessage && account.isHardware) };
  }
  if (confirmation.type === 'evmSignatureRequest' || confirmation.type === 'evmSendTransactionRequest') {
    const { account, canSign } = confirmation.item.payload;
    return { account, isMessage: confirmation.type === 'evmSignatureRequest', canSign: canSign && !account.isReadOnly };
  }
  return null;
}

/** Only the wallet itself raises them, and then the popup shows its transaction. */
export type WalletsOwnKind =
  | 'bitcoinSignatureRequest'
  | 'bitcoinSendTransactionRequest'
  | 'bitcoinWatchTransactionRequest'
  | 'bitcoinSendTransactionRequestAfterConfirmation'
  | 'bitcoinSignPsbtRequest';

/** Raised by the wallet itself. Such a request takes the whole screen. */
export const isInternal = ({ item }: ConfirmationQueueItem): boolean => 'isInternal' in item && item.isInternal;

/** "notSupported": the account can't sign this; "transaction": one of the wallet's own. */
export type BodyChoice = 'notSupported' | 'transaction' | ConfirmationKind;

export function chooseBody(confirmation: ConfirmationQueueItem): BodyChoice {
  if (checkSigner(confirmation)?.canSign === false) return 'notSupported';
  const { type } = confirmation;
  return isInternal(confirmation) && type !== 'connectWCRequest' ? 'transaction' : type;
}
