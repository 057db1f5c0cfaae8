import { PlugIcon, PlugsConnectedIcon, PlugsIcon } from 'phosphor-react-native';
import { BackgroundIcon, Button } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SiteConnectionStatus } from './siteConnection';

const looks = {
  [SiteConnectionStatus.NOT_CONNECTED]: { icon: PlugIcon, color: 'gray-3' },
  [SiteConnectionStatus.CONNECTED]: { icon: PlugsConnectedIcon, color: 'green-6' },
  [SiteConnectionStatus.PARTIAL_CONNECTED]: { icon: PlugsConnectedIcon, color: 'colorWarning' },
  [SiteConnectionStatus.DISCONNECTED]: { icon: PlugsIcon, color: 'gray-3' },
  [SiteConnectionStatus.BLOCKED]: { icon: PlugsIcon, color: 'colorError' },
} as const;

interface ConnectionTriggerProps {
  status: SiteConnectionStatus;
  onPress: () => void;
}

/** Shows in the address pill how the site is connected, and opens the sheet with the details. */
export function ConnectionTrigger({ status, onPress }: ConnectionTriggerProps) {
  const { qlThemes } = useQuilletTheme();
  const { icon, color } = looks[status];
  return (
    <Button
      type="ghost"
      size="xs"
      accessibilityLabel={i18n.header.connectWebsite}
      accessibilityHint={status}
      icon={<BackgroundIcon phosphorIcon={icon} shape="circle" size="sm" backgroundColor={qlThemes[color]} />}
      onPress={onPress}
    />
  );
}
