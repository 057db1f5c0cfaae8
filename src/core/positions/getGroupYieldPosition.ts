import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { EarningStatus, YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { getChainSlugs } from '@/core/chains/getChainSlugs';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import type { RootState } from '@/core/store/store';

type Wallet = Pick<RootState, 'accountState' | 'chainStore' | 'earning'>;

/** The current account's positions, one for each pool: with all accounts in view, what they hold together. */
export function getGroupYieldPosition({ accountState, chainStore, earning }: Wallet): YieldPositionInfo[] {
  const { accounts, currentAccount } = accountState;
  const address = currentAccount?.address ?? '';
  const isAll = isAccountAll(address);
  const chainSlugs = new Set(getChainSlugs(chainStore.chainInfoMap, accounts, currentAccount));

  const positions = earning.yieldPositions.filter(
    (position) =>
      chainSlugs.has(position.chain) &&
      ownValue(earning.poolInfoMap, position.slug) !== undefined &&
      new Decimal(position.totalStake).gt(0) &&
      (isAll || isSameAddress(address, position.address)),
  );
  return [...new Set(positions.map(({ slug }) => slug))].flatMap((slug) => {
    const group = positions.filter((position) => position.slug === slug);
    return isAll ? mergePositions(group) : group.slice(0, 1);
  });
}

function mergePositions(positions: YieldPositionInfo[]): YieldPositionInfo[] {
  const [first] = positions;
  if (!first) return [];
  const { slug, chain, type, group, balanceToken, derivativeToken } = first;
  const sum = (field: 'totalStake' | 'activeStake' | 'unstakeBalance') =>
    positions.reduce((total, position) => total.plus(position[field]), new Decimal(0)).toFixed();
  const isLiquid = type === YieldPoolType.LENDING || type === YieldPoolType.LIQUID_STAKING;
  return [
    {
      slug,
      chain,
      type,
      group,
      balanceToken,
      address: ALL_ACCOUNT_KEY,
      totalStake: sum('totalStake'),
      activeStake: sum('activeStake'),
      unstakeBalance: sum('unstakeBalance'),
      isBondedBefore: positions.some(({ isBondedBefore }) => isBondedBefore),
      nominations: [],
      unstakings: [],
      status: EarningStatus.NOT_STAKING,
      ...(isLiquid && { derivativeToken }),
    },
  ];
}
