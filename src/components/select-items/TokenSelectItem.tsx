import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { getTokenLogo } from '@/components/logos';
import { dismissKeyboard } from '@/platform/keyboard';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SelectedMark } from './SelectedMark';

export interface TokenSelectItemProps {
  symbol: string;
  name: string;
  /** The name of the token's chain. */
  chain: string;
  logoKey: string;
  /** The chain whose small logo stands on the token's. */
  subLogoKey?: string;
  isSelected?: boolean;
  onSelectNetwork?: () => void;
  defaultItemKey?: string;
  iconSize?: number;
}

export function TokenSelectItem({
  symbol,
  name,
  chain,
  logoKey,
  subLogoKey,
  isSelected = false,
  onSelectNetwork,
  defaultItemKey = 'default',
  iconSize = 40,
}: TokenSelectItemProps) {
  const { colorBgSecondary, borderRadiusLG, colorWhite, colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      // The keyboard is gone before the row's own press is followed.
      onPressIn={dismissKeyboard}
      onPress={onSelectNetwork}
      style={[styles.row, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}
    >
      {getTokenLogo(logoKey, subLogoKey, iconSize, defaultItemKey)}
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <Typography.Text ellipsis size="md" style={[styles.symbol, { color: colorWhite }]}>
            {symbol}
          </Typography.Text>
          <Typography.Text ellipsis size="md" style={[styles.name, { color: colorTextTertiary }]}>
            {` (${name})`}
          </Typography.Text>
        </View>
        <Typography.Text ellipsis size="sm" style={[FontMedium, { color: colorTextTertiary }]}>
          {chain}
        </Typography.Text>
      </View>
      {isSelected && <SelectedMark />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 8,
    paddingLeft: 12,
    paddingVertical: 12,
  },
  texts: { flex: 1, paddingHorizontal: 12 },
  firstLine: { flexDirection: 'row' },
  symbol: { ...FontSemiBold, flexShrink: 1 },
  name: { ...FontSemiBold, flex: 1 },
});
