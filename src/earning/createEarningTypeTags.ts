import {
  DatabaseIcon,
  HandsClappingIcon,
  type Icon as PhosphorIcon,
  type IconWeight,
  LeafIcon,
} from 'phosphor-react-native';
import { UserIcon, UsersIcon } from 'phosphor-react-native';
import { YieldPoolType } from '@/base/enums/earning';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { isInStakingGroup } from './rules/stakingChains';

export interface EarningTypeTagLook {
  label: string;
  icon: PhosphorIcon;
  color: string;
  bgColor: string;
  weight: IconWeight;
}

/** How the kinds of earning look on a chain. */
export function createEarningTypeTags(theme: ThemeTokens, chain: string): Record<YieldPoolType, EarningTypeTagLook> {
  const look = (label: string, icon: PhosphorIcon, color: string, weight: IconWeight = 'bold') => ({
    label,
    icon,
    color,
    bgColor: convertHexColorToRGBA(color, 0.1),
    weight,
  });
  const nativeStaking = isInStakingGroup('astar', chain) ? 'dApp staking' : 'Direct nomination';
  return {
    [YieldPoolType.LIQUID_STAKING]: look('Liquid staking', LeafIcon, theme['magenta-6']),
    [YieldPoolType.LENDING]: look('Lending', HandsClappingIcon, theme['green-6']),
    [YieldPoolType.SINGLE_FARMING]: look('Single farming', UserIcon, theme['green-6']),
    [YieldPoolType.NOMINATION_POOL]: look('Nomination pool', UsersIcon, theme.colorSecondary),
    [YieldPoolType.PARACHAIN_STAKING]: look('Parachain staking', UserIcon, theme['yellow-6']),
    [YieldPoolType.NATIVE_STAKING]: look(nativeStaking, DatabaseIcon, theme['gold-6'], 'fill'),
  };
}
