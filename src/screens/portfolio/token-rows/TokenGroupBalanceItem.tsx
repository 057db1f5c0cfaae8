/*
 * Fills `TokenRow` for a token group: the price goes below the symbol, amount and worth come from
 * `total`, and the rest passes through. `currency` stays among the passed props, because the price
 * here and the worth in `TokenRow` both need its symbol.
 */
import { CaretRightIcon } from 'phosphor-react-native';
import type { TouchableOpacityProps } from 'react-native';
import { Number } from '@/components/design-system-ui';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { fourDigits, TokenRow } from './TokenRow';

type Shown =
  | 'slug'
  | 'symbol'
  | 'chain'
  | 'isUnknown'
  | 'isTestnet'
  | 'priceValue'
  | 'priceChangeStatus'
  | 'currency'
  | 'total';

/**
 * `style` is left out, so the row keeps the full width that `TokenRow` uses by default.
 */
export interface TokenGroupBalanceItemProps
  extends Pick<TokenBalanceInfo, Shown>, Omit<TouchableOpacityProps, 'children' | 'style'> {
  isShowBalance: boolean;
}

/** The row of one token group: its price, what the account holds of it, and what that is worth. */
export function TokenGroupBalanceItem({
  isTestnet,
  priceValue,
  priceChangeStatus,
  total,
  ...rowProps
}: TokenGroupBalanceItemProps) {
  const { colorError, colorSuccess, fontSizeSM } = useQuilletTheme().qlThemes;
  // Only 'decrease' gives the error colour; an unchanged or missing status looks like a rise. The
  // colour goes to all parts of the price, and a testnet's price is written as 0.
  const priceColor = priceChangeStatus === 'decrease' ? colorError : colorSuccess;
  return (
    <TokenRow
      {...rowProps}
      detail={
        <Number
          value={isTestnet ? 0 : priceValue}
          decimal={0}
          size={fontSizeSM}
          prefix={rowProps.currency?.symbol}
          metadata={fourDigits}
          intColor={priceColor}
          decimalColor={priceColor}
          unitColor={priceColor}
        />
      }
      amount={total.value}
      worth={total.convertedValue}
      endIcon={CaretRightIcon}
    />
  );
}
