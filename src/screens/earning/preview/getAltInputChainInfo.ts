import { ownValue } from '@/base/ownValue';
import type { AssetRegistry } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { isLendingPool, isLiquidPool } from '@/earning/rules/poolTypes';

/** Both are "" for a pool that takes its tokens from one chain alone. */
export interface AltInputChain {
  chain: string;
  name: string;
}

/** The second chain from which a pool can take its tokens. */
export function getAltInputChainInfo(pool: YieldPoolInfo | undefined, assets: AssetRegistry): AltInputChain {
  const asset =
    pool && (isLiquidPool(pool) || isLendingPool(pool))
      ? ownValue(assets, pool.metadata.altInputAssets ?? '')
      : undefined;
  return { chain: asset?.originChain ?? '', name: asset?.name ?? '' };
}
