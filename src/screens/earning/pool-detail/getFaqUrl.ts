/*
 * Links to the FAQ by adding an anchor to its base address, found by the pool's short name. One
 * kind of pool is tested before the table because it shares its short name with others.
 */
import { ownValue } from '@/base/ownValue';
import { EARNING_FAQ_URL } from '@/base/settings';
import type { AssetRegistry } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { isLendingPool, isLiquidPool } from '@/earning/rules/poolTypes';

const anchors: Readonly<Record<string, string>> = {
  Polkadot: '#polkadot-nomination-pool',
  Acala: '#acala',
  'Bifrost Polkadot': '#bifrost',
  Interlay: '#interlay',
  Moonwell: '#moonwell',
  Stellaswap: '#stellaswap',
  Parallel: '#parallel',
};

/** The place in the documentation that is about the pool. */
export function getFaqUrl(pool: YieldPoolInfo, assets: AssetRegistry): string {
  const { shortName, altInputAssets = '' } = pool.metadata;
  const isMantaPool =
    shortName === 'Bifrost Polkadot' &&
    (isLiquidPool(pool) || isLendingPool(pool)) &&
    ownValue(assets, altInputAssets)?.originChain === 'manta_network';
  // A name that has no anchor leads to the FAQ page itself.
  return EARNING_FAQ_URL + (isMantaPool ? '#vmanta-on-bifrost' : (ownValue(anchors, shortName) ?? ''));
}
