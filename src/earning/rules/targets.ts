import { reformatAddress } from '@/base/addresses/reformatAddress';
import { StakingType, YieldPoolType } from '@/base/enums/earning';
import type { NominationInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from './stakingChains';

/** What an account stakes on: its name in texts. */
export function getValidatorLabel(chain: string): 'dApp' | 'Validator' | 'Collator' {
  if (isInStakingGroup('astar', chain)) return 'dApp';
  return isInStakingGroup('relay', chain) ? 'Validator' : 'Collator';
}

/** The same, for use within a sentence. */
export function getTargetWord(chain: string): string {
  const label = getValidatorLabel(chain);
  return label === 'dApp' ? label : label.toLowerCase();
}

const typesWithoutTarget: readonly string[] = [
  YieldPoolType.NOMINATION_POOL,
  YieldPoolType.LIQUID_STAKING,
  YieldPoolType.LENDING,
  StakingType.POOLED,
  StakingType.LIQUID_STAKING,
];

/** Whether stake is held for each target apart, so that unstaking needs to name one. */
export const isActionFromValidator = (type: YieldPoolType | StakingType, chain: string): boolean =>
  !typesWithoutTarget.includes(type) &&
  (isInStakingGroup('astar', chain) || isInStakingGroup('amplitude', chain) || isInStakingGroup('para', chain));

export function isShowNominationByValidator(chain: string): 'showByValue' | 'mixed' | 'showByValidator' {
  if (isInStakingGroup('amplitude', chain)) return 'showByValue';
  if (isInStakingGroup('astar', chain)) return 'mixed';
  return isInStakingGroup('para', chain) ? 'showByValidator' : 'showByValue';
}

const plainAddress = (address: string): string => reformatAddress(address, 0);

/** Whether the amount is all that the account has on that target. */
export function isUnstakeAll(
  validator: string,
  nominations: readonly Pick<NominationInfo, 'validatorAddress' | 'activeStake'>[],
  amount: string,
): boolean {
  const address = plainAddress(validator);
  return nominations.find((each) => plainAddress(each.validatorAddress) === address)?.activeStake === amount;
}

export const getBondedValidators = (nominations: readonly Pick<NominationInfo, 'validatorAddress'>[]) => ({
  nominationCount: nominations.length,
  bondedValidators: nominations.map(({ validatorAddress }) => plainAddress(validatorAddress)),
});

/** Anybody can name a pool: only plain letters, digits and signs are kept. */
export const transformPoolName = (name: string): string => name.replace(/[^ -~]/g, '');
