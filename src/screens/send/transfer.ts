/*
 * Turns a filled-in transfer into a request and hands the pending answer to showSubmission.
 * makeAnyTransfer demands a sender, then lets getHardwareRefusal object, and after both checks
 * calls send, which picks the request by comparing the source chain with the destination. A failed
 * check rejects the returned promise before any request is made.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { WalletAccount } from '@/base/records/accounts';
import { _isTokenTransferredByEvm } from '@/chain-registry/assets';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { isHalvernChain } from '@/core/chains/isHalvernChain';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { makeCrossChainTransfer, makeTransfer } from '@/core/messages/requests';
import { showSubmission } from '@/core/transactions/showSubmission';
import type { SendRoute } from './checkRecipient';

export interface Transfer extends SendRoute {
  /** Slug of the token. */
  asset: string;
  to: string;
  /** In the token's smallest unit. */
  value: string;
  /** `value` is all that can be sent. */
  transferAll: boolean;
}

/** Why a hardware account can't make the transfer. */
function getHardwareRefusal({ chain, destChain }: Transfer, sender: WalletAccount, asset: ChainAsset | undefined) {
  if (!sender.isHardware) return undefined;
  if (chain !== destChain) return 'This feature is not available for Ledger account';
  // An address that is not an EVM one passes with any token on its own chain. An EVM address needs
  // a known asset that _isTokenTransferredByEvm accepts, so an undefined asset is refused here.
  const canSend = !isEthereumAddress(sender.address) || (asset !== undefined && _isTokenTransferredByEvm(asset));
  return canSend ? undefined : 'Ledger does not support transfer for this token';
}

const send = (transfer: Transfer, from: string): Promise<TransactionResponse> => {
  const { asset: tokenSlug, chain, destChain, to, value, transferAll } = transfer;
  return chain === destChain
    ? makeTransfer({
        from,
        networkKey: chain,
        to,
        tokenSlug,
        value,
        transferAll,
        isHalvernTransfer: isHalvernChain(chain),
        chain,
      })
    : makeCrossChainTransfer({
        destinationNetworkKey: destChain,
        from,
        originNetworkKey: chain,
        tokenSlug,
        to,
        value,
        transferAll,
      });
};

/** Settles when the user has decided about the transfer. */
export async function makeAnyTransfer(
  transfer: Transfer,
  sender: WalletAccount | null,
  source: ChainInfo | undefined,
  asset: ChainAsset | undefined,
): Promise<TransactionResponse> {
  if (!sender) throw new Error("Can't find account");
  const refusal = getHardwareRefusal(transfer, sender, asset);
  if (refusal) throw new Error(refusal);
  // The sender's address is rewritten with the prefix of the source chain; `to` goes out as it was
  // entered. The request has already started when showSubmission receives its promise.
  return showSubmission(send(transfer, reformatAddress(transfer.from, source?.substrateInfo?.addressPrefix)));
}
