import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ActivityIndicator, Typography } from '@/components/design-system-ui';
import { ModalBase } from '@/components/design-system-ui/modal/ModalBase';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Covers the screen while networks are being switched on. */
export function GettingDataModal({ isLoading }: { isLoading: boolean }) {
  const { width, height } = useWindowDimensions();
  const { colorBgSecondary, colorWhite, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <ModalBase isVisible={isLoading} backdropColor="#1A1A1A" backdropOpacity={0.8} style={[styles.page, { height }]}>
      <View
        style={[styles.box, { width: width * 0.6, backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}
      >
        <ActivityIndicator size={32} />
        <Typography.Text style={{ color: colorWhite }}>Getting data</Typography.Text>
      </View>
    </ModalBase>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  box: { height: 100, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
