/*
 * Fills `TokenRow` for a single token: the chain's name goes below the symbol, amount and worth
 * come from `total`, and the remaining props pass through unchanged.
 */
import { DotsThreeIcon } from 'phosphor-react-native';
import type { TouchableOpacityProps } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TokenRow } from './TokenRow';

type Shown = 'slug' | 'symbol' | 'chain' | 'chainDisplayName' | 'isTestnet' | 'isUnknown' | 'currency' | 'total';

export interface TokenBalanceItemProps extends Pick<TokenBalanceInfo, Shown>, Omit<TouchableOpacityProps, 'children'> {
  isShowBalance: boolean;
}

/** The row of one token on one chain. */
export function TokenBalanceItem({ chainDisplayName = '', isTestnet, total, ...rowProps }: TokenBalanceItemProps) {
  const { colorTextLight4 } = useQuilletTheme().qlThemes;
  // A testnet token keeps its amount but is given a worth of 0. The chain name loses its ' Relay
  // Chain' part, so 'Alpha Relay Chain' reads 'Alpha'; a missing name leaves the line blank.
  return (
    <TokenRow
      {...rowProps}
      detail={
        <Typography.Text size="sm" ellipsis style={{ color: colorTextLight4 }}>
          {chainDisplayName.replace(' Relay Chain', '')}
        </Typography.Text>
      }
      amount={total.value}
      worth={isTestnet ? 0 : total.convertedValue}
      endIcon={DotsThreeIcon}
    />
  );
}
