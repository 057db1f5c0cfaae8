/*
 * Lays out the labelled values of the signing details. A DetailGroup puts a title over its
 * indented children, which are DetailItems, either directly or paired inside a DetailRow. The
 * transaction and message details are built from these parts.
 */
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

export interface DetailItemProps {
  label: string;
  /**
   * Numbers are turned into text before they are cut, so callers can pass either.
   */
  value: string | number;
  /** Shares a `DetailRow` with another one. */
  isHalf?: boolean;
}

/** A label over its value. */
export function DetailItem({ label, value, isHalf = false }: DetailItemProps) {
  const { colorWhite, colorTextTertiary } = useQuilletTheme().qlThemes;
  // The value goes through cutLongText, so a long signature or input may not appear in full.
  return (
    <View style={[styles.item, isHalf && styles.half]}>
      <Typography.Text style={{ color: colorWhite }}>{`${label}:`}</Typography.Text>
      <Typography.Text style={{ color: colorTextTertiary }}>{cutLongText(String(value))}</Typography.Text>
    </View>
  );
}

/** Two short values side by side. */
export const DetailRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * Two halves share a row equally after the gap: in a row 316 wide, each gets (316 - 16) / 2 = 150.
 */
const styles = StyleSheet.create({
  group: { marginBottom: 4 },
  title: { marginBottom: 12 },
  content: { paddingLeft: 16 },
  item: { marginBottom: 12 },
  half: { flex: 1 },
  row: { flexDirection: 'row', gap: 16 },
});
