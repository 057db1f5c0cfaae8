import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export function LoadingScreen() {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.screen}>
      <ActivityIndicator size={40} indicatorColor={colorWhite} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
