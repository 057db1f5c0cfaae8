import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { cutLongText } from '@/base/cutLongText';
import { Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** A title over indented rows. */
export function DetailGroup({ title, children }: { title: string; children: ReactNode }) {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.group}>
      <Typography.Text style={[styles.title, { color: colorWhite }]}>{title}</Typography.Text>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** A label over its value. */
export function DetailItem({ label, value }: { label: string; value: string | number }) {
  const { colorWhite, colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.item}>
      <Typography.Text style={{ color: colorWhite }}>{`${label}:`}</Typography.Text>
      <Typography.Text style={{ color: colorTextTertiary }}>{cutLongText(String(value))}</Typography.Text>
    </View>
  );
}

/** Two short values side by side. */
export const DetailRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  group: { marginBottom: 4 },
  title: { marginBottom: 12 },
  content: { paddingLeft: 16 },
  item: { flexGrow: 1, flexBasis: 0, marginBottom: 12 },
  row: { flexDirection: 'row', gap: 16 },
});
