import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface FakeSearchInputProps {
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** Looks like the search box, and leads to the screen that has it. */
export function FakeSearchInput({ style, onPress }: FakeSearchInputProps) {
  const { colorBgSecondary, colorTextLight4, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.box, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }, style]}
    >
      <Icon phosphorIcon={MagnifyingGlassIcon} size="md" />
      <Typography.Text ellipsis style={{ color: colorTextLight4 }}>
        {i18n.placeholder.searchWebsite}
      </Typography.Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10 },
});
