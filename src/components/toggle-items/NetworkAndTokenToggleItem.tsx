import { CircleNotchIcon, WifiHighIcon, WifiSlashIcon } from 'phosphor-react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import { BackgroundIcon, Logo } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { EditableToggleRow } from './EditableToggleRow';

export interface NetworkAndTokenToggleItemProps {
  /** Chain slug. */
  itemKey: string;
  itemName: string;
  isEnabled: boolean;
  onValueChange: (isEnabled: boolean) => void;
  isDisableSwitching?: boolean;
  connectionStatus?: _ChainConnectionStatus;
  showEditButton?: boolean;
  onPressEditBtn?: () => void;
  style?: StyleProp<ViewStyle>;
}

const badges = {
  [_ChainConnectionStatus.CONNECTED]: { phosphorIcon: WifiHighIcon, backgroundColor: '#2DA73F' },
  [_ChainConnectionStatus.DISCONNECTED]: { phosphorIcon: WifiSlashIcon, backgroundColor: '#737373' },
  [_ChainConnectionStatus.CONNECTING]: { phosphorIcon: CircleNotchIcon, backgroundColor: '#D9A33E' },
  [_ChainConnectionStatus.UNSTABLE]: { phosphorIcon: WifiSlashIcon, backgroundColor: '#E68F25' },
};

/** A network with the state of its connection, to be switched on and off. */
export function NetworkAndTokenToggleItem({
  itemKey,
  itemName,
  connectionStatus = _ChainConnectionStatus.DISCONNECTED,
  showEditButton = false,
  onPressEditBtn,
  ...rowProps
}: NetworkAndTokenToggleItemProps) {
  return (
    <EditableToggleRow
      {...rowProps}
      name={itemName}
      logo={
        <Logo
          network={itemKey}
          size={40}
          shape="circle"
          isShowSubIcon
          subIcon={<BackgroundIcon {...badges[connectionStatus]} shape="circle" size="xs" weight="bold" />}
        />
      }
      edit={showEditButton ? { label: i18n.header.networkDetails, onPress: onPressEditBtn } : undefined}
    />
  );
}
