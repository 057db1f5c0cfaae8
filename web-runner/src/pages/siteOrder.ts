import { ExtrinsicType } from '@/base/enums/transaction';
import { NOT_CONNECTED } from '@/base/errors/pageErrors';
import type { ChainInfo } from '@/chain-registry/types';
import type { NetworkMaps } from '../chains/networkMaps';
import { findNativeToken } from '../chains/tokenRules';
import type { StoredAccount } from '../keyring/account';
import type { Order } from '../transactions/transactions';
import { readSiteTransaction } from './readSiteTransaction';

export type EvmChain = ChainInfo & { evmInfo: NonNullable<ChainInfo['evmInfo']> };

/** What "eth_sendTransaction" asks for. `accountFor` throws for an account that the asker may not use. */
export function readSiteOrder(
  maps: NetworkMaps,
  chain: EvmChain,
  asked: unknown,
  accountFor: (address: unknown) => StoredAccount,
): Order {
  const { from, to, value, data, gas } = readSiteTransaction(asked, chain.evmInfo.evmChainId);
  const account = accountFor(from);
  const coin = findNativeToken(maps, chain.slug);
  if (account.type !== 'ethereum') throw new Error(NOT_CONNECTED);
  return {
    extrinsicType: ExtrinsicType.EVM_EXECUTE,
    data: {},
    sameAs: [[to, value.toString(), data]],
    chain: chain.slug,
    from: account.address,
    to,
    call: { family: 'evm', to, value, data, gas },
    ...(coin && value > 0n && { spends: { token: coin.slug, amount: value } }),
  };
}
