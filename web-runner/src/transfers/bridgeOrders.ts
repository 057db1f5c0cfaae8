import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { BRIDGE_HALVERN_ADDRESS } from '@/base/settings';
import { _isNativeToken } from '@/chain-registry/assets';
import { _AssetType } from '@/chain-registry/types';
import type { ContractCall, TransferRequest } from '@/core/messages/records/transactions';
import { amountOf } from '../transactions/exactAmount';
import { problem } from '../transactions/problems';
import type { PaymentSource, Sources } from '../transactions/sources';
import type { Order } from '../transactions/transactions';
import { readAmount } from './readAmount';
import { familyOf } from './transferCall';

const describe = ({ from, to, value, tokenSlug, transferAll, customContract }: TransferRequest) => ({
  from,
  to,
  value,
  tokenSlug,
  transferAll,
  ...(customContract && { customContract }),
});

/** A contract is called in place of a transfer: coins go along with the call, tokens are among its arguments. */
export async function orderContractCall(
  { account, chain, asset }: PaymentSource,
  request: TransferRequest,
  contract: ContractCall,
): Promise<Order> {
  if (familyOf(chain, asset, account) !== 'evm') throw problem(BasicTxErrorType.UNSUPPORTED);
  const { to, value } = request;
  const isApproval = contract.method === 'approve';
  // An approval of nothing takes back an earlier one.
  const amount = isApproval && value === '0' ? 0n : readAmount(value);
  const { encodeCall } = await import('../evm/evm');
  return {
    extrinsicType: _isNativeToken(asset) ? ExtrinsicType.TRANSFER_BALANCE : ExtrinsicType.TRANSFER_TOKEN,
    data: describe(request),
    chain: chain.slug,
    from: account.address,
    call: {
      family: 'evm',
      to,
      value: _isNativeToken(asset) ? amount : 0n,
      data: encodeCall(contract),
      isTokenMethod: isApproval,
      needsContract: true,
    },
    // An approval moves nothing yet: as a transfer the history would show the money leaving twice.
    ...(isApproval
      ? { historyType: ExtrinsicType.TOKEN_APPROVE, historyAmount: amountOf(asset, amount), to: contract.args[0] }
      : { spends: { token: asset.slug, amount }, to }),
  };
}

/** Halvern's tokens that stand for those of another chain go home by way of the bridge's account. */
export const canGoHome = ({ chain, asset }: PaymentSource): boolean =>
  chain.slug === 'halvernDevelopment' && asset.assetType === _AssetType.LOCAL;

export function orderWayHome(source: PaymentSource, request: TransferRequest, sources: Sources): Order {
  const { account, chain, asset } = source;
  const amount = readAmount(request.value);
  return {
    extrinsicType: ExtrinsicType.TRANSFER_TOKEN,
    data: describe(request),
    chain: chain.slug,
    from: account.address,
    call: {
      family: 'substrate',
      async make(api) {
        const { makeLastTransfer } = await import('../substrate/substrateApi');
        return makeLastTransfer(api, asset, BRIDGE_HALVERN_ADDRESS, amount);
      },
    },
    spends: { token: asset.slug, amount, mayBeAll: true },
    check: (terms) => sources.checkArrival(source, BRIDGE_HALVERN_ADDRESS, amount, terms),
  };
}
