/*
 * Draws the title of the token list with three icon buttons beside it. Searching and customizing
 * are handed to the parent through callbacks, while the history is opened from here by navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { ClockCounterClockwiseIcon, FadersHorizontalIcon, MagnifyingGlassIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';

/**
 * Built once at module level, so the buttons receive the same icon values on each render.
 */
const icons = {
  search: getButtonIcon(MagnifyingGlassIcon, 'bold', 'md'),
  customize: getButtonIcon(FadersHorizontalIcon, 'bold', 'md'),
  history: getButtonIcon(ClockCounterClockwiseIcon, 'bold', 'md'),
};

export interface ListActionsProps {
  onSearch: () => void;
  onCustomize: () => void;
}

/** What can be done with the list of tokens. */
export function ListActions({ onSearch, onCustomize }: ListActionsProps) {
  // This hook throws outside a navigator, so the row can only be drawn on a screen or within a
  // navigation container. The history route is given an empty parameter object, which applies no
  // narrowing from here.
  const navigation = useNavigation();
  const { header } = i18n;
  return (
    <View style={styles.row}>
      <Typography.Title level={4} style={styles.title}>
        {i18n.settings.tokens}
      </Typography.Title>
      <Button type="ghost" size="xs" icon={icons.search} accessibilityLabel={header.search} onPress={onSearch} />
      <Button
        type="ghost"
        size="xs"
        icon={icons.customize}
        accessibilityLabel={header.customizeAssetDisplay}
        onPress={onCustomize}
      />
      <Button
        type="ghost"
        size="xs"
        icon={icons.history}
        accessibilityLabel={header.history}
        onPress={() => navigation.navigate('History', {})}
      />
    </View>
  );
}

/**
 * The title takes all the free width and so pushes the three buttons to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 56 },
  title: { flex: 1, color: ColorMap.light },
});
