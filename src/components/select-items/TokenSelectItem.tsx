/*
 * Draws a token in two lines, symbol with name above chain, and reports presses. The logo comes
 * late and outside the layout, so the texts are placed from `iconSize` alone and don't shift when
 * it appears. Sizes and colours are fixed when the module loads, which spares each row a theme
 * hook.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { getTokenLogo } from '@/components/logos';
import { dismissKeyboard } from '@/platform/keyboard';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { themeTokens } from '@/theme/tokens/themeTokens';
import { getTextStart, LatePicture } from './LatePicture';
import { SelectedMark } from './SelectedMark';

export interface TokenSelectItemProps {
  symbol: string;
  name: string;
  /** The name of the token's chain. */
  chain: string;
  /**
   * Goes to the logo lookup as it is; the caller brings it into the form expected there.
   */
  logoKey: string;
  /** The chain whose small logo is on the token's. */
  subLogoKey?: string;
  isSelected?: boolean;
  onSelectNetwork?: () => void;
  defaultItemKey?: string;
  /**
   * Also moves the texts: 40 makes them start at 12 + 40 + 12 = 64.
   */
  iconSize?: number;
}

/**
 * The gap below a row. It is part of the exported height, so that rows follow each other at exact
 * multiples of it.
 */
const ROW_SPACE = 8;
/**
 * 68 + 8 = 76 from one row's top to the next. The style takes the gap off again and draws 68, so
 * change the height here and not in the style.
 */
export const TOKEN_ROW_HEIGHT = 68 + ROW_SPACE;

/** A row of few elements: lists draw many of it in one frame. */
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
  return (
    <TouchableOpacity
      accessibilityRole="button"
      // The keyboard is gone before the row's own press is handled.
      onPressIn={dismissKeyboard}
      onPress={onSelectNetwork}
      style={[styles.row, { paddingLeft: getTextStart(iconSize) }, isSelected && styles.selectedRow]}
    >
      <LatePicture>{getTokenLogo(logoKey, subLogoKey, iconSize, defaultItemKey)}</LatePicture>
      <TextComponent numberOfLines={1} style={styles.symbol}>
        {symbol}
        <TextComponent style={styles.name}>{` (${name})`}</TextComponent>
      </TextComponent>
      <TextComponent numberOfLines={1} style={styles.chain}>
        {chain}
      </TextComponent>
      {isSelected && <SelectedMark />}
    </TouchableOpacity>
  );
}

/**
 * Read from the static tokens, so these styles don't follow a theme that changes while the app
 * runs.
 */
const { colorBgSecondary, borderRadiusLG, colorWhite, colorTextTertiary, fontSizeLG, lineHeightLG } = themeTokens;
const { fontSizeSM, lineHeightSM } = themeTokens;

/**
 * The line height tokens are factors, while React Native expects an absolute height, hence the
 * products with the font size. As in the network row, the selected padding of 52 leaves room for
 * the 40 wide mark.
 */
const styles = StyleSheet.create({
  row: {
    height: TOKEN_ROW_HEIGHT - ROW_SPACE,
    justifyContent: 'center',
    marginHorizontal: 16,
    marginBottom: ROW_SPACE,
    paddingRight: 12,
    borderRadius: borderRadiusLG,
    backgroundColor: colorBgSecondary,
  },
  selectedRow: { paddingRight: 52 },
  symbol: { ...FontSemiBold, fontSize: fontSizeLG, lineHeight: fontSizeLG * lineHeightLG, color: colorWhite },
  name: { color: colorTextTertiary },
  chain: { ...FontMedium, fontSize: fontSizeSM, lineHeight: fontSizeSM * lineHeightSM, color: colorTextTertiary },
});
