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

type Amount = InstanceType<typeof Decimal>;

const comparisons: Record<Comparison, (own: Amount, value: string) => boolean> = {
  eq: (own, value) => own.eq(value),
  gt: (own, value) => own.gt(value),
  gte: (own, value) => own.gte(value),
  lt: (own, value) => own.lt(value),
  lte: (own, value) => own.lte(value),
};

function compare(own: Amount, { comparison, value }: AmountCondition, decimals: number): boolean {
  // Small numbers would be written with an exponent, which no amount has.
  const amount = typeof value === 'number' ? new Decimal(value).toFixed() : (value ?? '');
  const units = getOutputValuesFromString(amount, decimals);
  return units !== '' && (ownValue(comparisons, comparison)?.(own, units) ?? false);
}

/** Whether any account holds what is asked for, or the current one has staked it. */
export function meetsConditions(conditions: ContentConditions | null | undefined, wealth: Wealth): boolean {
  if (!conditions || Object.keys(conditions).length === 0) return true;

  const hasBalance = conditions['condition-balance']?.some((condition) => {
    const decimals = _getAssetDecimals(ownValue(wealth.assetRegistry.assetRegistry, condition.chain_asset));
    return Object.entries(wealth.balance.balanceMap).some(([address, balances]) => {
      const balance = ownValue(balances, condition.chain_asset);
      // The sum of all accounts is nobody's wealth.
      if (!balance || address === ALL_ACCOUNT_KEY) return false;
      return compare(new Decimal(balance.free).plus(balance.locked), condition, decimals);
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
    return compare(new Decimal(position.totalStake), condition, _getChainNativeTokenBasicInfo(chain).decimals);
  });
}
