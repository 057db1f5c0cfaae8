import { InfoIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface StepScreenProps {
  title: string;
  /** There is no way back without it. */
  onPressBack?: () => void;
  isBusy?: boolean;
  children: ReactNode;
  /** Stays at the bottom edge. */
  footer: ReactNode;
}

/** One step of a way that ends in a new password. */
export function StepScreen({ title, onPressBack, isBusy = false, children, footer }: StepScreenProps) {
  const { padding, margin } = useQuilletTheme().qlThemes;
  return (
    <ContainerWithSubHeader
      title={title}
      showLeftBtn={!!onPressBack}
      onPressBack={onPressBack}
      disabled={isBusy}
      rightIcon={InfoIcon}
      rightIconLabel={i18n.common.info}
      disableRightButton={isBusy}
    >
      <ScrollView
        style={styles.body}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding, paddingTop: padding * 1.5 }}
      >
        {children}
      </ScrollView>
      <View style={{ paddingHorizontal: padding, marginBottom: margin, gap: margin }}>{footer}</View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
