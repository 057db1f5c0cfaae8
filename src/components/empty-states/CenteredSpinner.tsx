import { View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui';
import { centerStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** In the middle of a place whose content is on its way. */
export function CenteredSpinner({ size = 40 }: { size?: number }) {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={centerStyle}>
      <ActivityIndicator size={size} indicatorColor={colorWhite} />
    </View>
  );
}
