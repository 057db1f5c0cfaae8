/*
 * Draws the common frame of token rows: logo, symbol with a detail below it, figures and an icon
 * at the end. `TokenBalanceItem` and `TokenGroupBalanceItem` decide what the detail, amount and
 * worth are, and this component decides whether they may be seen. Hidden balances come first, then
 * unknown ones, then the numbers.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type TouchableOpacityProps } from 'react-native';
import { Icon, Logo, Number, Typography } from '@/components/design-system-ui';
import type { NumberProps } from '@/components/design-system-ui/number/Number';
import { HideBalanceItem } from '@/components/hidden-balance/HideBalanceItem';
import { tokenItem } from '@/components/listSizes';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { UNKNOWN_FIGURE } from './unknownFigure';

/**
 * Touch props are accepted as they are, apart from the children, which the row builds itself.
 */
export interface TokenRowProps
  extends
    Pick<TokenBalanceInfo, 'slug' | 'symbol' | 'chain' | 'currency' | 'isUnknown'>,
    Omit<TouchableOpacityProps, 'children'> {
  /** Stands below the symbol. */
  detail: ReactNode;
  /**
   * Ignored, as `worth` is, while `isUnknown` is set or balances are hidden, so callers can pass
   * what they have without checking.
   */
  amount: NumberProps['value'];
  /** In the user's currency. */
  worth: NumberProps['value'];
  /**
   * Covers the two figures only. The detail is drawn either way, so a balance put there would stay
   * visible.
   */
  isShowBalance: boolean;
  endIcon: PhosphorIcon;
}

/** How prices and worths are written in rows. */
export const fourDigits = { minNumberFormat: 4 };

/** What all rows of tokens look like. */
export function TokenRow({
  slug,
  symbol,
  chain,
  currency,
  isUnknown,
  detail,
  amount,
  worth,
  isShowBalance,
  endIcon,
  style = styles.wide,
  ...touchableProps
}: TokenRowProps) {
  const theme = useQuilletTheme().qlThemes;
  // The order matters: the caller's touch props come after the role and can replace it, while
  // `style` is taken out of them and joined after `styles.row`. It can override the row's own
  // layout, but passing one also drops the default full width. An unknown worth loses its currency
  // symbol, since the dash is no amount.
  return (
    <TouchableOpacity accessibilityRole="button" {...touchableProps} style={[styles.row, style]}>
      <Logo size={40} token={slug.toLowerCase()} isShowSubLogo subNetwork={chain} />
      <View style={styles.name}>
        <Typography.Text size="md" ellipsis style={[FontSemiBold, { color: theme.colorTextLight1 }]}>
          {symbol}
        </Typography.Text>
        {detail}
      </View>
      {isShowBalance ? (
        <View style={styles.figures}>
          <Number
            value={isUnknown ? UNKNOWN_FIGURE : amount}
            decimal={0}
            size={theme.fontSizeLG}
            textStyle={FontSemiBold}
            decimalOpacity={0.45}
          />
          <Number
            value={isUnknown ? UNKNOWN_FIGURE : worth}
            decimal={0}
            size={theme.fontSizeSM}
            prefix={isUnknown ? undefined : currency?.symbol}
            metadata={fourDigits}
            intOpacity={0.45}
            decimalOpacity={0.45}
            unitOpacity={0.45}
          />
        </View>
      ) : (
        <HideBalanceItem />
      )}
      <Icon phosphorIcon={endIcon} size="sm" iconColor={theme.colorTextLight4} />
    </TouchableOpacity>
  );
}

/**
 * `name` takes all the width that is left, which pushes the figures and the icon to the right edge
 * and makes long symbols give way first.
 */
const styles = StyleSheet.create({
  wide: { width: '100%' },
  row: { height: tokenItem, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  name: { flex: 1 },
  figures: { alignItems: 'flex-end' },
});
