import { CheckCircleIcon, ListChecksIcon, XCircleIcon } from 'phosphor-react-native';
import type { StatusItemProps } from '@/components/rows/StatusItem';
import { i18n } from '@/i18n/i18n';

interface StatusLook {
  schema: NonNullable<StatusItemProps['valueColorSchema']>;
  icon: typeof CheckCircleIcon;
  name: string;
}

/** How the statuses of a stake look. */
export const StakingStatusUi = () =>
  ({
    active: { schema: 'success', icon: CheckCircleIcon, name: i18n.stakingScreen.earningReward },
    partialEarning: { schema: 'warning', icon: ListChecksIcon, name: i18n.stakingScreen.earningReward },
    inactive: { schema: 'danger', icon: XCircleIcon, name: i18n.stakingScreen.notEarning },
    waiting: { schema: 'success', icon: CheckCircleIcon, name: i18n.inputLabel.waiting },
  }) satisfies Record<string, StatusLook>;
