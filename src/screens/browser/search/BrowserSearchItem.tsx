import { GlobeIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, Squircle, Typography } from '@/components/design-system-ui';
import { browserListItemHeight } from '@/components/listSizes';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface BrowserSearchItemProps {
  title: string;
  subtitle: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** What the typed text itself leads to. */
export function BrowserSearchItem({ title, subtitle, style, onPress }: BrowserSearchItemProps) {
  const { colorTextLight1, colorTextLight4, fontSizeHeading5, lineHeightHeading5 } = useQuilletTheme().qlThemes;
  const lines = { fontSize: fontSizeHeading5, lineHeight: fontSizeHeading5 * lineHeightHeading5 };
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.row, style]}>
      <Squircle customSize={browserListItemHeight} containerStyle={styles.tile}>
        <Icon phosphorIcon={GlobeIcon} weight="fill" size="md" />
      </Squircle>
      <View style={styles.texts}>
        <Typography.Text ellipsis style={[FontSemiBold, lines, { color: colorTextLight1 }]}>
          {title}
        </Typography.Text>
        <Typography.Text ellipsis size="sm" style={{ color: colorTextLight4 }}>
          {subtitle}
        </Typography.Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { height: browserListItemHeight, flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
