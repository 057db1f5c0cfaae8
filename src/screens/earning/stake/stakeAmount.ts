import { isSameAddress } from '@/base/addresses/isSameAddress';
import { StakingType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import type { ChainStakingMetadata, ValidatorInfo } from '@/core/messages/records/earning';
import { i18n } from '@/i18n/i18n';

interface AmountLimits {
  freeBalance: string;
  decimals: number;
  /** A user who already has a stake may only choose other validators for it. */
  isZeroAllowed: boolean;
}

/** What is wrong with the amount, or nothing. */
export function checkStakeAmount(amount: string, { freeBalance, decimals, isZeroAllowed }: AmountLimits) {
  const { unbondMustBeGreaterThanZero, unbondMustBeEqualOrLessThan } = i18n.errorMessage;
  if (amount === '') return undefined;
  if (new Decimal(amount).lte(0) && !isZeroAllowed) return i18n.formatString(unbondMustBeGreaterThanZero, 'Value');
  if (new Decimal(amount).lte(freeBalance)) return undefined;
  const most = new Decimal(freeBalance).shiftedBy(-decimals).toFixed(6, Decimal.ROUND_HALF_UP);
  return i18n.formatString(unbondMustBeEqualOrLessThan, 'Value', most);
}

type Minimums = Pick<ChainStakingMetadata, 'minStake' | 'minJoinNominationPool'>;

/** The least stake that the chain rewards. */
export const getChainMinimum = (figures: Minimums | undefined, type: StakingType): string =>
  (type === StakingType.POOLED ? figures?.minJoinNominationPool : figures?.minStake) || '0';

/** The same for the chosen targets, which may ask for more. */
export function getMinimumActive(
  figures: Minimums | undefined,
  type: StakingType,
  validators: ValidatorInfo[],
  chosenAddresses: string[],
): string {
  const minimum = getChainMinimum(figures, type);
  if (type === StakingType.POOLED) return minimum;
  const bonds = validators
    .filter(({ address }) => chosenAddresses.some((chosen) => isSameAddress(chosen, address)))
    .map(({ minBond }) => minBond || '0');
  return Decimal.max(minimum, ...bonds).toFixed();
}
