import { PencilSimpleIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { Button, Divider, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const editIcon = getButtonIcon(PencilSimpleIcon, 'bold', 'sm');

export interface EditableToggleRowProps {
  /** About 40 wide. */
  logo: ReactNode;
  name: string;
  isEnabled: boolean;
  onValueChange: (isEnabled: boolean) => void;
  isDisableSwitching?: boolean;
  /** The way to the details, with what it is called. */
  edit?: { label: string; onPress?: () => void };
  style?: StyleProp<ViewStyle>;
}

/** A logo and a name, to be switched on and off. */
export function EditableToggleRow({
  logo,
  name,
  isEnabled,
  onValueChange,
  isDisableSwitching,
  edit,
  style,
}: EditableToggleRowProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.box, style]}>
      <View style={styles.row}>
        {logo}
        <Typography.Text ellipsis style={[styles.name, { color: colorTextLight1 }]}>
          {name}
        </Typography.Text>
        <Switch
          accessibilityLabel={name}
          value={isEnabled}
          onValueChange={onValueChange}
          disabled={isDisableSwitching}
        />
        {edit && (
          <Button type="ghost" size="xs" icon={editIcon} accessibilityLabel={edit.label} onPress={edit.onPress} />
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
