import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What a request is about; it scrolls when it is long, and the buttons stay in view. */
export function ConfirmationContent({ gap = 12, children }: { gap?: number; children: ReactNode }) {
  const { padding } = useQuilletTheme().qlThemes;
  return (
    <ScrollView
      style={styles.scroller}
      contentContainerStyle={{ paddingHorizontal: padding, paddingTop: padding, gap }}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ scroller: { width: '100%', flexGrow: 1, flexShrink: 1 } });
