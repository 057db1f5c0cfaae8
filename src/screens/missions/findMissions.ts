/*
 * Narrows a list of missions by category or by name, keeping the order and leaving the given list
 * unchanged.
 */
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { getStatus, type TagStatusType } from './missionTimes';

export type MissionCategoryType = 'all' | TagStatusType;

/** In the service's order. */
export const findByCategory = (missions: MissionPoolInfo[], category: MissionCategoryType): MissionPoolInfo[] =>
  category === 'all' ? missions : missions.filter((mission) => getStatus(mission) === category);

/** Missions without a name are in no list. */
export function findByName(missions: MissionPoolInfo[], searchString: string): MissionPoolInfo[] {
  // Both sides are put in lower case, so "AIR" finds "Fair launch". An empty search keeps all
  // missions that have a name.
  const wanted = searchString.toLowerCase();
  return missions.filter(({ name }) => name && name.toLowerCase().includes(wanted));
}
