import { isRecord } from '@/base/isRecord';
import { getStaticContentByDevMode } from '@/core/devMode';
import { kvStore, trySet } from '@/core/kvStore';
import type { LanguageCode } from '@/core/messages/records/settings';
import type { EarningInstructionSet } from '@/core/store/records/staticContent';
import { fetchInstructions } from './fetchInstructions';
import { EARNING_POOL_DETAIL_DATA, UNSTAKE_ALERT_DATA } from './instructions';

const builtIn = { earningStaticData: EARNING_POOL_DETAIL_DATA, unstakeStaticData: UNSTAKE_ALERT_DATA };
type StaticDataKey = keyof typeof builtIn;

const variant = getStaticContentByDevMode();

const isInstructionSet = (set: unknown): set is EarningInstructionSet =>
  isRecord(set) && Array.isArray(set['instructions']);

/** The explanations that the last start has stored; the built-in ones where there are none. */
export function getStoredInstructions(key: StaticDataKey): EarningInstructionSet[] {
  try {
    const stored: unknown = JSON.parse(kvStore.getString(key) ?? '');
    const sets = Array.isArray(stored) ? stored.filter(isInstructionSet) : [];
    return sets.length > 0 ? sets : builtIn[key];
  } catch {
    return builtIn[key];
  }
}

async function refreshEarningInstructions(language: LanguageCode): Promise<void> {
  try {
    const sets = await fetchInstructions(variant, language);
    const isAboutUnstaking = ({ slug }: Record<string, unknown>) => slug === 'UNSTAKE_INFO';
    kvStore.set('earningStaticData', JSON.stringify(sets.filter((set) => !isAboutUnstaking(set))));
    kvStore.set('unstakeStaticData', JSON.stringify(sets.filter(isAboutUnstaking)));
  } catch {
    for (const [key, sets] of Object.entries(builtIn)) {
      if (!kvStore.getString(key)) trySet(key, JSON.stringify(sets));
    }
  }
}

/** Fetches the explanations of the earning screens; the next reader finds them by `getStoredInstructions`. */
export const useGetEarningStaticData = (language: LanguageCode) => ({
  getEarningStaticData: (): void => void refreshEarningInstructions(language),
});
