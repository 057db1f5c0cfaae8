import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ActivityIndicator, Typography } from '@/components/design-system-ui';
import { SlidingModal } from '@/components/design-system-ui/modal/SlidingModal';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Covers the screen while networks are being switched on. */
export function GettingDataModal({ isLoading }: { isLoading: boolean }) {
  const { width, height } = useWindowDimensions();
  const { colorBgSecondary, colorWhite, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <SlidingModal isVisible={isLoading} backdropColor="#1A1A1A" backdropOpacity={0.8} style={[styles.page, { height }]}>
      <View
        style={[styles.box, { width: width * 0.6, backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}
      >
        <ActivityIndicator size={32} />
        <Typography.Text style={{ color: colorWhite }}>Getting data</Typography.Text>
      </View>
    </SlidingModal>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  box: { height: 100, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
