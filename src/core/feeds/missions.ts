/*
 * Fetches the published list of missions and puts its valid entries into the missionPool slice. It
 * is the one feed that asks a web service instead of the engine, so it builds its Feed by hand:
 * without unsub, the registry treats it as a fetch.
 */
import { fetchPublished } from '@/base/fetchPublished';
import { absentOr, either, listOf, number, record, text } from '@/base/forms';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { getStaticContentByDevMode } from '@/core/devMode';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import * as missionPool from '@/core/store/slices/missionPool';
import { updater } from '@/core/store/updater';
import type { Feed } from './DataContext';

/**
 * Read once, when the module loads: a later switch of the dev mode doesn't change the address
 * until the app starts anew.
 */
const variant = getStaticContentByDevMode();

const optionalText = absentOr(text);
const amount = absentOr(either(text, number));
/**
 * Only the name is required. An entry that doesn't fit is dropped by the filter below, and the
 * rest of the list survives.
 */
const isMission = record({
  name: text,
  logo: optionalText,
  backdrop_image: optionalText,
  reward: amount,
  total_supply: amount,
  total_winner: amount,
  description: optionalText,
  start_time: amount,
  end_time: amount,
  tags: absentOr(listOf(text)),
  chains: absentOr(listOf(text)),
  url: optionalText,
  campaign_url: optionalText,
  twitter_url: optionalText,
});

/** An error page may be JSON as well, so the answer must be a list. */
async function fetchMissions(): Promise<MissionPoolInfo[]> {
  const missions = await fetchPublished(`${STATIC_DATA_DOMAIN}/airdrop-campaigns/${variant}.json`);
  if (!Array.isArray(missions)) throw new Error('There is no list of missions');
  return missions.filter(isMission);
}

export const updateMissionPoolStore = updater((missions: MissionPoolInfo[]) => missionPool.update({ missions }));

function makeMissionFeed(): Feed {
  let start = () => {};
  // The executor runs at once, so start is already the real one when the feed is returned, yet
  // nothing is fetched before the registry calls it.
  const promise = new Promise<MissionPoolInfo[]>((resolve, reject) => {
    start = () => void fetchMissions().then(resolve, reject);
  });
  // Without the list the slice stays as it is. Whoever waits for it hears of the failure.
  promise.then(updateMissionPoolStore, () => null);
  return { name: 'getMissionPoolData', relatedStores: ['missionPool'], isStartImmediately: true, promise, start };
}
export const getMissionPoolData = makeMissionFeed();
