/*
 * Picks the set of cards that fits a pool and puts the pool's figures into the {name} gaps of
 * their titles and descriptions. The tokens are looked up first, and one that is needed but not
 * found ends in an empty list. After that the set's slug decides which cards are taken and, with
 * the type, which gaps have a value.
 */
import { YieldPoolType } from '@/base/enums/earning';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals } from '@/chain-registry/assets';
import type { AssetRegistry } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import type { EarningInstruction, EarningInstructionSet } from '@/core/store/records/staticContent';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { getValidatorLabel } from '@/earning/rules/targets';

const derivativeTypes: readonly YieldPoolType[] = [YieldPoolType.LIQUID_STAKING, YieldPoolType.LENDING];

/**
 * Whole days above 24 hours, the rest cut off: 25 gives "1 day", 48 gives "2 days", but exactly 24
 * stays "24 hours". Zero counts as unknown too.
 */
function getPeriodText(hours: number | undefined): string {
  if (!hours) return 'unknown time';
  const [count, unit] = hours > 24 ? [Math.floor(hours / 24), 'day'] : [hours, 'hour'];
  return `${count} ${unit}${count === 1 ? '' : 's'}`;
}

/**
 * Makes a label fit for the middle of a sentence: "Collator" becomes "collators".
 */
function getTargetsWord(chain: string): string {
  const label = getValidatorLabel(chain);
  return `${label.charAt(0).toLowerCase()}${label.slice(1)}s`;
}

/** "DAPP_STAKING" is the only set that is not named by a kind of pool. */
const getSetSlug = ({ type, chain }: YieldPoolInfo): string =>
  type === YieldPoolType.NATIVE_STAKING && isInStakingGroup('astar', chain) ? 'DAPP_STAKING' : type;

/** The cards about the pool's kind, with the pool's own figures; none while a token that they name is unknown. */
export function fillPoolInstructions(
  sets: EarningInstructionSet[],
  pool: YieldPoolInfo | undefined,
  assets: AssetRegistry,
): EarningInstruction[] {
  if (!pool) return [];
  const { metadata, statistic, type, chain } = pool;
  const hasDerivative = derivativeTypes.includes(type);
  const inputToken = ownValue(assets, metadata.inputAsset);
  const maintainToken = ownValue(assets, metadata.maintainAsset);
  const derivative = ownValue(assets, metadata.derivativeAssets?.[0] ?? '');
  // A missing derivative matters only for liquid staking and lending, whose texts name it.
  if (!inputToken || !maintainToken || (hasDerivative && !derivative)) return [];

  const setSlug = getSetSlug(pool);
  // The keys are the gap names used in the texts. A balance of 1500000000 with 10 decimals is
  // filled in as 0.15.
  const values: Record<string, string | undefined> = {
    maintainBalance: getInputValuesFromString(metadata.maintainBalance || '0', _getAssetDecimals(maintainToken)),
    maintainSymbol: maintainToken.symbol,
    ...(type !== YieldPoolType.LENDING && { periodNumb: getPeriodText(statistic?.unstakingPeriod) }),
    ...(hasDerivative
      ? { derivative: derivative?.symbol, inputToken: inputToken.symbol }
      : {
          validatorNumber: String(statistic?.maxCandidatePerFarmer ?? 0),
          paidOut: statistic?.eraTime?.toString(),
          ...(setSlug !== 'DAPP_STAKING' && { validatorType: getTargetsWord(chain) }),
        }),
  };
  // What has no value stays as it is written.
  const fill = (text: string) => text.replace(/\{(\w+)\}/g, (gap, name: string) => ownValue(values, name) ?? gap);

  const cards = sets.find(({ slug }) => slug === setSlug)?.instructions ?? [];
  // Each card is copied, so the sets passed in keep their gaps for the next pool.
  return cards.map((card) => ({
    ...card,
    title: fill(card.title),
    // The service may send more than texts.
    description: typeof card.description === 'string' ? fill(card.description) : card.description,
  }));
}
