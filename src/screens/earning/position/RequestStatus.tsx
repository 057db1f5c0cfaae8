/*
 * Turns the status of an unstaking request into an icon, a colour and a text, and draws the icon.
 * The icon component reads the same hook that callers use for the text, so both agree.
 */
import { CheckCircleIcon, SpinnerIcon } from 'phosphor-react-native';
import { UnstakingStatus } from '@/base/enums/earning';
import { Icon } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export function useRequestStatus(status: UnstakingStatus) {
  const { colorSuccess, colorWarning } = useQuilletTheme().qlThemes;
  // Each status other than CLAIMABLE, also one added to the enum later, shows as waiting.
  return status === UnstakingStatus.CLAIMABLE
    ? { icon: CheckCircleIcon, color: colorSuccess, text: i18n.inputLabel.withdrawalReady }
    : { icon: SpinnerIcon, color: colorWarning, text: i18n.inputLabel.waiting };
}

/** Whether the chain pays an unstaking request already. */
export function RequestStatusIcon({ status }: { status: UnstakingStatus }) {
  const { icon, color } = useRequestStatus(status);
  return <Icon phosphorIcon={icon} size="sm" weight="fill" iconColor={color} />;
}
