/*
 * Shows one large figure, shrunk where needed to stay on a single line, or the hidden figure while
 * balances are hidden. The text is measured first, from the prefix and the formatted number, and
 * the size found that way is capped by the theme's largest heading.
 */
import type { BigNumber } from 'bignumber.js';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Number } from '@/components/design-system-ui';
import { getFigureWidth } from '@/components/design-system-ui/number/getFigureWidth';
import { getNumberText } from '@/components/design-system-ui/number/numberParts';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { HIDDEN_FIGURE } from '@/components/hidden-balance/hiddenFigure';
import { useAppSelector } from '@/core/store/store';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { UNKNOWN_FIGURE } from '../token-rows/unknownFigure';

export interface BalancesVisibilityProps {
  /** Absent while nothing is known of it. */
  value?: BigNumber;
  symbol: string;
  startWithSymbol?: boolean;
  subFloatNumber?: boolean;
}

/** The large figure at the head of a screen, unless balances are hidden. */
export function BalancesVisibility({
  value,
  symbol,
  startWithSymbol = true,
  subFloatNumber = false,
}: BalancesVisibilityProps) {
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  const theme = useQuilletTheme().qlThemes;
  // An unknown value gets no currency symbol. Zero keeps it, because a BigNumber is an object and
  // so counts as true even at zero.
  const prefix = startWithSymbol && value ? symbol : '';
  // Very large figures get smaller: in a second line their end would be out of sight.
  const room = useWindowDimensions().width - 2 * theme.padding;
  // The measured width is that of the text at font size 1, so the division gives the largest size
  // that fits. On a window of 360 with a padding of 16 the room is 328, and a figure 10 wide would
  // get 32.8. An unknown value is measured as 0.
  const fittingSize = room / getFigureWidth(prefix + getNumberText(value ?? 0, 0));
  return (
    <View style={styles.box}>
      {isShowBalance ? (
        <Number
          value={value ?? UNKNOWN_FIGURE}
          decimal={0}
          size={Math.min(theme.fontSizeHeading1, fittingSize)}
          textStyle={FontSemiBold}
          decimalOpacity={0.45}
          subFloatNumber={subFloatNumber}
          prefix={prefix}
          subFloatUnit
          subFloatUnitFontSize={theme.fontSizeXL}
        />
      ) : (
        <TextComponent style={styles.hidden}>{HIDDEN_FIGURE}</TextComponent>
      )}
    </View>
  );
}

/**
 * The box is as high as the line of the hidden figure, so hiding or showing balances does not move
 * what is below.
 */
const styles = StyleSheet.create({
  box: { height: 46, justifyContent: 'center' },
  hidden: { ...FontSemiBold, fontSize: 38, lineHeight: 46, color: '#fff' },
});
