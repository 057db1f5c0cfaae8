import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { Typography } from '@/components/design-system-ui';
import { useAppSelector } from '@/core/store/store';
import { ColorMap } from '@/theme/colorMap';
import { FontBold } from '@/theme/sharedStyles';

interface TabIconProps {
  /** Without it the browser opens on its tabs. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** How many tabs are open. */
export function TabIcon({ onPress, style }: TabIconProps) {
  const navigation = useNavigation();
  const count = useAppSelector(({ browser }) => browser.tabs.length);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`Tabs: ${count}`}
      onPress={onPress ?? (() => navigation.navigate('BrowserTabsManager', { isOpenTabs: true }))}
      style={[styles.button, style]}
    >
      <View style={styles.square}>
        <Typography.Text size="sm" style={styles.count}>
          {count}
        </Typography.Text>
      </View>
      <View style={styles.behind}>
        <SVGImages.IcHalfSquare width={16} height={16} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  square: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 4,
    borderColor: ColorMap.light,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { ...FontBold, fontSize: 10, lineHeight: 14, color: ColorMap.light },
  behind: { position: 'absolute', top: 6, right: 6 },
});
