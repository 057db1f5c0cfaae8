import type { BigNumber } from 'bignumber.js';
import { YieldPoolType } from '@/base/enums/earning';
import { BN_ZERO, Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetPriceId } from '@/chain-registry/assets';
import { _isChainTestNet } from '@/chain-registry/chains';
import type { AssetRegistry, ChainInfoMap, MultiChainAssetMap } from '@/chain-registry/types';
import type { BalanceValueInfo } from '@/core/balances/records';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { calculateReward } from '../rules/calculateReward';
import { isInStakingGroup } from '../rules/stakingChains';

/** All ways to earn with one token, as one row. */
export interface YieldGroupInfo {
  /** Slug of a multi-chain asset or of a token. */
  group: string;
  token: string;
  symbol: string;
  name: string;
  /** That of the first pool. */
  chain: string;
  /** Percent a year. */
  maxApy?: number;
  balance: BalanceValueInfo;
  isTestnet: boolean;
  poolListLength: number;
  poolSlugs: string[];
  description: string;
  /** In the display currency. */
  totalValueStaked: BigNumber;
  /** Of the first pool, in the token's smallest unit. */
  minJoin?: string;
  isRelatedToRelayChain: boolean;
}

export interface GroupTables {
  assetRegistry: AssetRegistry;
  multiChainAssetMap: MultiChainAssetMap;
  chainInfoMap: ChainInfoMap;
  priceMap: Readonly<Record<string, number>>;
}

const noBalance: BalanceValueInfo = { value: BN_ZERO, convertedValue: BN_ZERO, pastConvertedValue: BN_ZERO };

/** Unlike a pool's own texts, the rows of groups prefer the rate without compound interest. */
const getGroupApy = ({ statistic }: YieldPoolInfo): number | undefined =>
  calculateReward(statistic?.totalApr).apy ?? (statistic?.totalApy || undefined);

/** What is staked in a pool, in the display currency; 0 while its token has no price. */
export function getStakedValue(
  { metadata, statistic }: YieldPoolInfo,
  { assetRegistry, priceMap }: Pick<GroupTables, 'assetRegistry' | 'priceMap'>,
): BigNumber {
  const asset = ownValue(assetRegistry, metadata.inputAsset);
  const price = ownValue(priceMap, _getAssetPriceId(asset)) ?? 0;
  return new Decimal(statistic?.tvl ?? 0).shiftedBy(-_getAssetDecimals(asset)).times(price);
}

function getGroupRow(
  group: string,
  [first, ...others]: [YieldPoolInfo, ...YieldPoolInfo[]],
  tables: GroupTables,
): Omit<YieldGroupInfo, 'balance'> | undefined {
  const { assetRegistry, multiChainAssetMap, chainInfoMap } = tables;
  const multiChainAsset = ownValue(multiChainAssetMap, group);
  const token = multiChainAsset ?? ownValue(assetRegistry, group);
  if (!token) return undefined;

  const pools = [first, ...others];
  const origin = ownValue(assetRegistry, group) ?? ownValue(assetRegistry, multiChainAsset?.originChainAsset ?? '');
  const isRelatedToRelayChain = !!origin && isInStakingGroup('relay', origin.originChain);
  // What other pools hold of a relay chain's token is staked on that chain in the end: it would count twice.
  const stakedPools = isRelatedToRelayChain
    ? pools.filter(({ type }) => type === YieldPoolType.NATIVE_STAKING).slice(-1)
    : pools;
  const apys = pools.flatMap((pool) => getGroupApy(pool) ?? []);
  const minJoin = first.statistic?.earningThreshold.join;
  const cheaperPool = others.findLast(({ statistic }) => {
    const threshold = statistic?.earningThreshold.join;
    return !!threshold && new Decimal(minJoin ?? 0).gt(threshold);
  });

  return {
    group,
    token: token.slug,
    symbol: token.symbol,
    name: token.name,
    chain: first.chain,
    maxApy: apys.length > 0 ? Math.max(...apys) : undefined,
    isTestnet: pools.some(({ chain: slug }) => {
      const chain = ownValue(chainInfoMap, slug);
      return !!chain && _isChainTestNet(chain);
    }),
    poolListLength: pools.length,
    poolSlugs: pools.map(({ slug }) => slug),
    description: (cheaperPool ?? first).metadata.description,
    totalValueStaked: stakedPools.reduce((sum, pool) => sum.plus(getStakedValue(pool, tables)), BN_ZERO),
    minJoin,
    isRelatedToRelayChain,
  };
}

/** The rows of the pools' groups, in the order of the first pool of each. Groups of unknown tokens have none. */
export function getYieldGroups(
  pools: YieldPoolInfo[],
  tables: GroupTables,
  getBalance: (group: string) => BalanceValueInfo | undefined = () => undefined,
): YieldGroupInfo[] {
  const groups = new Map<string, [YieldPoolInfo, ...YieldPoolInfo[]]>();
  for (const pool of pools) {
    const known = groups.get(pool.group);
    if (known) known.push(pool);
    else groups.set(pool.group, [pool]);
  }
  return Array.from(groups).flatMap(([group, members]) => {
    const row = getGroupRow(group, members, tables);
    return row ? { ...row, balance: getBalance(group) ?? noBalance } : [];
  });
}
