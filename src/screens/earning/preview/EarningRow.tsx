import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { Typography } from '@/components/design-system-ui';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface EarningRowProps {
  logo: ReactElement;
  title: string;
  /** In a dimmer colour behind the title. */
  subtitle?: string;
  children?: ReactNode;
  /** At the right edge. */
  end?: ReactNode;
  footer?: ReactNode;
  onPress: () => void;
}

/** What the rows of ways to earn have in common. */
export function EarningRow({ logo, title, subtitle, children, end, footer, onPress }: EarningRowProps) {
  const { colorBgSecondary, borderRadiusLG, colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={BUTTON_ACTIVE_OPACITY}
      onPress={onPress}
      style={[styles.block, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}
    >
      <View style={styles.row}>
        {logo}
        <View style={styles.content}>
          <Typography.Text size="md" ellipsis style={[FontSemiBold, { color: colorTextLight1 }]}>
            {title}
            {!!subtitle && (
              <Typography.Text style={{ color: colorTextLight4 }}>{`\u00A0(${subtitle})`}</Typography.Text>
            )}
          </Typography.Text>
          {children}
        </View>
        {end}
      </View>
      {footer}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: 16, marginBottom: 8, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  content: { flex: 1 },
});
