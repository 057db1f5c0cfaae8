import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Below a list whose next page is on its way. */
export function ActivityLoading() {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.space}>
      <ActivityIndicator size={20} indicatorColor={colorWhite} />
    </View>
  );
}

const styles = StyleSheet.create({ space: { marginVertical: 20 } });
