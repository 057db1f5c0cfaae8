import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface PhraseStepProps {
  children: ReactNode;
  /** Stays at the bottom edge. */
  footer: ReactNode;
}

/** The frame of both steps: the warning is above the words. */
export function PhraseStep({ children, footer }: PhraseStepProps) {
  const { colorTextLight4, padding, size } = useQuilletTheme().qlThemes;
  return (
    <>
      <ScrollView style={styles.body} contentContainerStyle={[styles.content, { padding, gap: size }]}>
        <Typography.Text style={[styles.warning, { color: colorTextLight4 }]}>
          {i18n.warningMessage.initSecretPhrase}
        </Typography.Text>
        {children}
      </ScrollView>
      <View style={{ padding, gap: size }}>{footer}</View>
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  content: { flexGrow: 1 },
  warning: { textAlign: 'center' },
});
