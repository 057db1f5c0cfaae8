import { YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { ChainInfoMap } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';

const getStake = ({ statistic }: YieldPoolInfo) => new Decimal(statistic?.tvl ?? -1);
const isNominationPool = ({ type }: YieldPoolInfo) => Number(type === YieldPoolType.NOMINATION_POOL);

/** The largest first, and nomination pools before others as large. */
export const sortPreviewPools = (pools: YieldPoolInfo[]): YieldPoolInfo[] =>
  [...pools].sort(
    (first, second) =>
      getStake(second).comparedTo(getStake(first)) || isNominationPool(second) - isNominationPool(first),
  );

/** By the names of the pools and of their networks, which users know without "Relay Chain". */
export function searchPools(pools: YieldPoolInfo[], text: string, chains: ChainInfoMap): YieldPoolInfo[] {
  const wanted = text.toLowerCase();
  return pools.filter(({ chain, metadata }) => {
    const network = ownValue(chains, chain)?.name.replace(' Relay Chain', '') ?? '';
    return [network, metadata.shortName ?? ''].some((name) => name.toLowerCase().includes(wanted));
  });
}

export const filterPools = (pools: YieldPoolInfo[], types: string[]): YieldPoolInfo[] =>
  types.length === 0 ? pools : pools.filter(({ type }) => types.includes(type));
