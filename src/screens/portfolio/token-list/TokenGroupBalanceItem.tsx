/*
 * Draws one pressable row of the token list: the logo, the symbol with its price, and on the right
 * the amount held with its worth. It computes nothing itself, as the values come ready from the
 * balance record and the caller says whether they may be shown. Hiding balances replaces only the
 * amount and its worth; the price stays visible.
 */
import { CaretRightIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View, type TouchableOpacityProps } from 'react-native';
import { Icon, Logo, Number, Typography } from '@/components/design-system-ui';
import { tokenItem } from '@/components/listSizes';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { HideBalanceItem } from './HideBalanceItem';

/**
 * Only these fields of the balance record are needed, so a caller can pass anything that has them.
 * A new figure in the row has to be added here first.
 */
type Shown = 'slug' | 'symbol' | 'chain' | 'isTestnet' | 'priceValue' | 'priceChangeStatus' | 'currency' | 'total';

/**
 * The remaining touchable props go to the row itself, which is how a press handler reaches it.
 * Style is left out because the row sets its own.
 */
export interface TokenGroupBalanceItemProps
  extends Pick<TokenBalanceInfo, Shown>, Omit<TouchableOpacityProps, 'children' | 'style'> {
  isShowBalance: boolean;
}

/**
 * Shared by the price and the worth so that both follow the same format, and kept outside the
 * component so that the object is not rebuilt for each row.
 */
const fourDigits = { minNumberFormat: 4 };

/** The row of one token group: its price, what the account holds of it, and what that is worth. */
export function TokenGroupBalanceItem({
  slug,
  symbol,
  chain,
  isTestnet,
  priceValue,
  priceChangeStatus,
  currency,
  total,
  isShowBalance,
  ...touchableProps
}: TokenGroupBalanceItemProps) {
  const theme = useQuilletTheme().qlThemes;
  // Only a decrease gets the error colour; an unchanged or missing status is drawn like a rise.
  const priceColor = priceChangeStatus === 'decrease' ? theme.colorError : theme.colorSuccess;
  // A testnet token shows a price of 0, whatever price the record holds. The amounts are already
  // in whole tokens and in the currency, hence a decimal of 0 throughout. The style follows the
  // spread, so passed props cannot replace it.
  return (
    <TouchableOpacity accessibilityRole="button" {...touchableProps} style={styles.row}>
      <Logo size={40} token={slug.toLowerCase()} isShowSubLogo subNetwork={chain} />
      <View style={styles.name}>
        <Typography.Text size="md" ellipsis style={[FontSemiBold, { color: theme.colorTextLight1 }]}>
          {symbol}
        </Typography.Text>
        <Number
          value={isTestnet ? 0 : priceValue}
          decimal={0}
          size={theme.fontSizeSM}
          prefix={currency?.symbol}
          metadata={fourDigits}
          intColor={priceColor}
          decimalColor={priceColor}
          unitColor={priceColor}
        />
      </View>
      {isShowBalance ? (
        <View style={styles.amount}>
          <Number
            value={total.value}
            decimal={0}
            size={theme.fontSizeLG}
            textStyle={FontSemiBold}
            decimalOpacity={0.45}
          />
          <Number
            value={total.convertedValue}
            decimal={0}
            size={theme.fontSizeSM}
            prefix={currency?.symbol}
            metadata={fourDigits}
            intOpacity={0.45}
            decimalOpacity={0.45}
            unitOpacity={0.45}
          />
        </View>
      ) : (
        <HideBalanceItem />
      )}
      <Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={theme.colorTextLight4} />
    </TouchableOpacity>
  );
}

/**
 * The height comes from the shared list sizes and not from the content, so a row stays equally
 * high with balances shown or hidden. The name column takes the spare width, which keeps the
 * amounts aligned at the right.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: tokenItem,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  name: { flex: 1 },
  amount: { alignItems: 'flex-end' },
});
