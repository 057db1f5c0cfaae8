/*
 * Maps the state of a provider check to a small mark: an icon for a result, a spinner while it
 * runs. The check itself is made elsewhere.
 */
import { WifiHighIcon, WifiSlashIcon } from 'phosphor-react-native';
import { ActivityIndicator, Icon } from '@/components/design-system-ui';
import type { ProviderCheck } from '@/core/chains/checkProvider';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Whether a network can be reached at the address beside it. */
export function ProviderCheckMark({ status }: Pick<ProviderCheck, 'status'>) {
  const { colorSuccess, colorTextLight4 } = useQuilletTheme().qlThemes;
  switch (status) {
    case 'success':
      return <Icon phosphorIcon={WifiHighIcon} size="sm" iconColor={colorSuccess} />;
    case 'error':
      // A failure has the muted text color, so the struck icon alone tells it from success.
      return <Icon phosphorIcon={WifiSlashIcon} size="sm" iconColor={colorTextLight4} />;
    case 'checking':
      return <ActivityIndicator size={20} />;
    // Before a check there is nothing to report, so no mark is drawn.
    case 'unasked':
      return null;
  }
}
