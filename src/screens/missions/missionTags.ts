import {
  CheckCircleIcon,
  CoinIcon,
  CubeIcon,
  DiceSixIcon,
  type Icon,
  type IconWeight,
  MagicWandIcon,
  MegaphoneSimpleIcon,
  SelectionBackgroundIcon,
  TrophyIcon,
  UserIcon,
} from 'phosphor-react-native';
import { ownValue } from '@/base/ownValue';
import type { TagStatusType } from './missionTimes';

/** How a tag is drawn. */
export interface MissionTagInfo {
  /** The name of a colour of the kit's tags. */
  theme: string;
  name: string;
  icon: Icon;
  iconWeight?: IconWeight;
}

/** By the service's own words. */
const tagMap: Record<string, MissionTagInfo> = {
  fcfs: { theme: 'yellow', name: 'FCFS', icon: UserIcon },
  points: { theme: 'success', name: 'Points', icon: CoinIcon, iconWeight: 'fill' },
  lucky_draw: { theme: 'gold', name: 'Lucky draw', icon: DiceSixIcon, iconWeight: 'fill' },
  manual_selection: { theme: 'blue', name: 'Manual selection', icon: SelectionBackgroundIcon },
};

export const tagStatusMap: Record<TagStatusType, MissionTagInfo> = {
  upcoming: { theme: 'gray', name: 'Upcoming', icon: MegaphoneSimpleIcon },
  archived: { theme: 'blue', name: 'Archived', icon: CubeIcon, iconWeight: 'fill' },
  live: { theme: 'cyan', name: 'Live', icon: CheckCircleIcon, iconWeight: 'fill' },
  claimable: { theme: 'lime', name: 'Claimable', icon: TrophyIcon },
};

/** A new word of the service is shown as it is: "early_bird" as "Early bird". */
export function getTag(word: string): MissionTagInfo {
  const name = word.charAt(0).toUpperCase() + word.slice(1).replace('_', ' ');
  return ownValue(tagMap, word) ?? { theme: 'gray', name, icon: MagicWandIcon };
}
