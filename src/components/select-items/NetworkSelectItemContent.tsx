/*
 * Draws a network's logo, name and selection mark without handling presses. The logo and the mark
 * are positioned absolutely, so the row's paddings alone keep the name clear of them.
 */
import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { getNetworkLogo } from '@/components/logos';
import { ColorMap } from '@/theme/colorMap';
import { FontSemiBold } from '@/theme/sharedStyles';
import { getTextStart, LatePicture } from './LatePicture';
import { SelectedMark } from './SelectedMark';

export interface NetworkSelectItemContentProps {
  itemKey: string;
  itemName: string;
  isSelected?: boolean;
  /**
   * Passed to the logo lookup next to `itemKey`.
   */
  defaultItemKey?: string;
  showSeparator?: boolean;
  iconSize?: number;
}

export function NetworkSelectItemContent({
  itemKey,
  itemName,
  isSelected = false,
  defaultItemKey = 'default',
  showSeparator = true,
  iconSize = 28,
}: NetworkSelectItemContentProps) {
  // With an icon of 28 the name starts at 12 + 28 + 12 = 52. The logo has no `top` of its own: the
  // row's `justifyContent` centres it vertically.
  const row = (
    <View style={[styles.row, { paddingLeft: getTextStart(iconSize) }, isSelected && styles.selectedRow]}>
      <LatePicture>{getNetworkLogo(itemKey, iconSize, defaultItemKey)}</LatePicture>
      <TextComponent numberOfLines={1} style={styles.name}>
        {itemName}
      </TextComponent>
      {isSelected && <SelectedMark />}
    </View>
  );
  if (!showSeparator) return row;
  return (
    <View>
      {row}
      <View style={styles.separator} />
    </View>
  );
}

/**
 * A selected row raises its right padding from 12 to 52, the 40 of the mark's box plus the usual
 * 12, so a long name is cut off before the mark.
 */
const styles = StyleSheet.create({
  row: {
    height: 52,
    justifyContent: 'center',
    paddingRight: 12,
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: ColorMap.backgroundSecondary,
  },
  selectedRow: { paddingRight: 52 },
  name: { ...FontSemiBold, fontSize: 16, lineHeight: 24, color: ColorMap.light },
  separator: { height: 1, marginLeft: 64, marginRight: 16, backgroundColor: ColorMap.dark2 },
});
