import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { BackgroundIcon, Typography } from '@/components/design-system-ui';
import { DisabledStyle, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ToggleItemProps {
  label: string;
  isEnabled: boolean;
  onValueChange: (isEnabled: boolean) => void;
  disabled?: boolean;
  backgroundIcon?: PhosphorIcon;
  backgroundIconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A setting that is on or off. */
export function ToggleItem({
  label,
  isEnabled,
  onValueChange,
  disabled = false,
  backgroundIcon,
  backgroundIconColor,
  style,
}: ToggleItemProps) {
  const { colorBgSecondary, colorTextLight1, borderRadiusLG } = useQuilletTheme().qlThemes;
  const rowStyle = { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG };
  return (
    <View style={[styles.row, rowStyle, disabled && DisabledStyle, style]}>
      {backgroundIcon && (
        <BackgroundIcon
          phosphorIcon={backgroundIcon}
          weight="fill"
          shape="circle"
          size="sm"
          backgroundColor={backgroundIconColor}
        />
      )}
      <Typography.Text ellipsis style={[styles.label, { color: colorTextLight1 }]}>
        {label}
      </Typography.Text>
      <View style={styles.switch}>
        <Switch accessibilityLabel={label} value={isEnabled} onValueChange={onValueChange} disabled={disabled} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, marginBottom: 8 },
  label: { ...FontSemiBold, flexShrink: 1, maxWidth: 240, fontSize: 16, lineHeight: 24 },
  switch: { marginLeft: 'auto' },
});
