import { View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui';
import { centerStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** In place of a list whose items are still unknown. */
export function ListSpinner() {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={centerStyle}>
      <ActivityIndicator size={40} indicatorColor={colorWhite} />
    </View>
  );
}
