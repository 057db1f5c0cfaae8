import { CircleNotchIcon, PencilSimpleIcon, WifiHighIcon, WifiSlashIcon } from 'phosphor-react-native';
import { type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import { BackgroundIcon, Button, Divider, Logo, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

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
const editIcon = getButtonIcon(PencilSimpleIcon, 'bold', 'sm');

/** A network with the state of its connection, to be switched on and off. */
export function NetworkAndTokenToggleItem({
  itemKey,
  itemName,
  isEnabled,
  onValueChange,
  isDisableSwitching,
  connectionStatus = _ChainConnectionStatus.DISCONNECTED,
  showEditButton = false,
  onPressEditBtn,
  style,
}: NetworkAndTokenToggleItemProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.box, style]}>
      <View style={styles.row}>
        <Logo
          network={itemKey}
          size={40}
          shape="circle"
          isShowSubIcon
          subIcon={<BackgroundIcon {...badges[connectionStatus]} shape="circle" size="xs" weight="bold" />}
        />
        <Typography.Text ellipsis style={[styles.name, { color: colorTextLight1 }]}>
          {itemName}
        </Typography.Text>
        <Switch
          accessibilityLabel={itemName}
          value={isEnabled}
          onValueChange={onValueChange}
          disabled={isDisableSwitching}
        />
        {showEditButton && (
          <Button
            type="ghost"
            size="xs"
            icon={editIcon}
            accessibilityLabel={i18n.header.networkDetails}
            onPress={onPressEditBtn}
          />
        )}
      </View>
      <Divider style={styles.divider} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  name: { ...FontSemiBold, flex: 1, fontSize: 16, lineHeight: 24 },
  divider: { width: 'auto', marginLeft: 60, marginRight: 12 },
});
