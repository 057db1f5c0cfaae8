import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { getOutputValuesFromString } from '@/base/numbers/amountTexts';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals } from '@/chain-registry/assets';
import { _getChainNativeTokenBasicInfo } from '@/chain-registry/chains';
import { getGroupYieldPosition } from '@/core/positions/getGroupYieldPosition';
import type { AmountCondition, Comparison, ContentConditions } from '@/core/store/records/staticContent';
import type { RootState } from '@/core/store/store';

export type Wealth = Pick<RootState, 'accountState' | 'assetRegistry' | 'balance' | 'chainStore' | 'earning'>;

const comparisons: Record<Comparison, (own: bigint, value: bigint) => boolean> = {
  eq: (own, value) => own === value,
  gt: (own, value) => own > value,
  gte: (own, value) => own >= value,
  lt: (own, value) => own < value,
  lte: (own, value) => own <= value,
};

/** Reads a condition once, for as many accounts as there are. Nothing meets one that makes no sense. */
function createTest({ comparison, value }: AmountCondition, decimals: number): (own: bigint) => boolean {
  // Small numbers would be written with an exponent, which no amount has.
  const amount = typeof value === 'number' ? new Decimal(value).toFixed() : (value ?? '');
  const units = getOutputValuesFromString(amount, decimals);
  const compare = ownValue(comparisons, comparison);
  if (units === '' || !compare) return () => false;
  const wanted = BigInt(units);
  return (own) => compare(own, wanted);
}

/** Whether any account holds what is asked for, or the current one has staked it. */
export function meetsConditions(conditions: ContentConditions | null | undefined, wealth: Wealth): boolean {
  if (!conditions || Object.keys(conditions).length === 0) return true;

  const hasBalance = conditions['condition-balance']?.some((condition) => {
    const asset = ownValue(wealth.assetRegistry.assetRegistry, condition.chain_asset);
    const isMet = createTest(condition, _getAssetDecimals(asset));
    return Object.entries(wealth.balance.balanceMap).some(([address, balances]) => {
      const balance = ownValue(balances, condition.chain_asset);
      // The sum of all accounts doesn't count: one account must hold the amount.
      return balance && address !== ALL_ACCOUNT_KEY && isMet(BigInt(balance.free) + BigInt(balance.locked));
    });
  });
  if (hasBalance) return true;

  const staked = conditions['condition-earning'];
  if (!staked?.length) return false;
  const positions = getGroupYieldPosition(wealth);
  return staked.some((condition) => {
    const position = positions.find(({ slug }) => slug === condition.pool_slug);
    if (!position) return false;
    const chain = ownValue(wealth.chainStore.chainInfoMap, position.chain);
    const { decimals } = _getChainNativeTokenBasicInfo(chain);
    return createTest(condition, decimals)(BigInt(position.totalStake));
  });
}
