/*
 * Puts its children in a row of full width, with the theme's padding around them and its small gap
 * between them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The buttons of a request, side by side. */
export function ConfirmationFooter({ children }: { children: ReactNode }) {
  const { padding, sizeSM } = useQuilletTheme().qlThemes;
  return <View style={[styles.row, { padding, gap: sizeSM }]}>{children}</View>;
}

const styles = StyleSheet.create({ row: { width: '100%', flexDirection: 'row' } });
