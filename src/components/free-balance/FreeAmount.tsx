import { Number } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ShownBalance {
  /** In the token's smallest unit. */
  value: string;
  symbol: string;
  decimals?: number;
}

interface FreeAmountProps {
  balance: ShownBalance;
  /** Named behind the symbol. */
  chainName?: string;
}

/** One token of a balance line: "1.5 ETH (Ethereum)". */
export function FreeAmount({ balance: { value, symbol, decimals = 18 }, chainName }: FreeAmountProps) {
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <Number
      value={value}
      decimal={decimals}
      suffix={chainName === undefined ? symbol : `${symbol} (${chainName})`}
      size={14}
      intColor={colorTextTertiary}
      decimalColor={colorTextTertiary}
      unitColor={colorTextTertiary}
    />
  );
}
