/*
 * Writes the sentences that refuse a stake or an unstake. Amounts and counts are filled into
 * placeholders, while the word for the target comes from the chain's group and is built into the
 * sentence.
 */
import { StakingType } from '@/base/enums/earning';
import { fillSentence } from '@/base/fillSentence';
import { formatNumber } from '@/base/numbers/formatNumber';
import { minimumFormatter } from '@/base/numbers/minimumFormatter';
import { _getChainNativeTokenBasicInfo } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { getTargetWord } from './targets';

/**
 * The minimum is in the smallest unit of the chain's native token and is shifted by its decimals
 * for display.
 */
export function getMinStakeErrorMessage(chain: ChainInfo, minimum: bigint): string {
  const { symbol, decimals } = _getChainNativeTokenBasicInfo(chain);
  return fillSentence('Insufficient stake. Please stake at least {{number}} {{tokenSymbol}} to get rewards', {
    number: formatNumber(minimum.toString(), decimals, minimumFormatter),
    tokenSymbol: symbol,
  });
}

export function getMaxValidatorErrorMessage({ slug }: Pick<ChainInfo, 'slug'>, count: number): string {
  // The plural starts above 1: 16 gives 'validators', 1 gives 'dApp'.
  const targets = `${getTargetWord(slug)}${count > 1 ? 's' : ''}`;
  return fillSentence(`You cannot select more than {{number}} ${targets} for this network`, { number: count });
}

export function getExistUnstakeErrorMessage(chain: string, type: StakingType, isStakeMore = false): string {
  const label = getTargetWord(chain);
  // Just the word 'validator' gives way to 'pool'; a dApp or collator keeps its name even for
  // pooled staking.
  const target = label === 'validator' && type === StakingType.POOLED ? 'pool' : label;
  return isStakeMore
    ? `You cannot stake more for a ${target} you are unstaking from`
    : `You can unstake from a ${target} once`;
}
