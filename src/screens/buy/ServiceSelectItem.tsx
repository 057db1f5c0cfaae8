/*
 * Draws one row of the service chooser, with logo, name and a dividing line. All of it lies inside
 * one touchable, so a press anywhere on the row counts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { Divider } from '@/components/divider/Divider';
import { DisabledStyle, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ServiceSelectItemProps {
  logo: ReactNode;
  serviceName: string;
  onPressItem: () => void;
  /**
   * Blocks the press, is told to screen readers and applies the shared style, so the three can't
   * disagree.
   */
  disabled?: boolean;
}

export function ServiceSelectItem({ logo, serviceName, onPressItem, disabled }: ServiceSelectItemProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPressItem}
      style={disabled && DisabledStyle}
    >
      <View style={styles.row}>
        {logo}
        <Typography.Text ellipsis style={[FontSemiBold, styles.name, { color: colorTextLight1 }]}>
          {serviceName}
        </Typography.Text>
      </View>
      <Divider color="#222" style={styles.line} />
    </TouchableOpacity>
  );
}

/**
 * The 64 of `line` is the row's padding of 24, the logo's width of 24 and the gap of 16: the edge
 * where the name begins.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  name: { flex: 1, fontSize: 18, lineHeight: 24 },
  line: { paddingLeft: 64, paddingRight: 16 },
});
