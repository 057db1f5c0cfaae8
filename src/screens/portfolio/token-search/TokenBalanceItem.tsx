/*
 * Draws one pressable line: logo, symbol and chain name on the left, then either two numbers or
 * HideBalanceItem. The balance fields arrive as flat props, so a caller can spread a whole balance
 * record into it. What the component does not take by name goes on to the touchable. It keeps no
 * state, so readiness, testnet and visibility are decided anew from the props on each render.
 */
import { DotsThreeIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View, type TouchableOpacityProps } from 'react-native';
import { Icon, Logo, Number, Typography } from '@/components/design-system-ui';
import { tokenItem } from '@/components/listSizes';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { HideBalanceItem } from '../token-list/HideBalanceItem';

/**
 * A field added here must also be taken out by name in the component, or it ends up in
 * touchableProps and is handed to the touchable.
 */
type Shown = 'slug' | 'symbol' | 'chain' | 'chainDisplayName' | 'isTestnet' | 'isReady' | 'currency' | 'total';

export interface TokenBalanceItemProps extends Pick<TokenBalanceInfo, Shown>, Omit<TouchableOpacityProps, 'children'> {
  isShowBalance: boolean;
}

/**
 * Lives outside the component so that each render passes the same object.
 */
const fourDigits = { minNumberFormat: 4 };

/** The row of one token on one chain. */
export function TokenBalanceItem({
  slug,
  symbol,
  chain,
  chainDisplayName = '',
  isTestnet,
  isReady,
  currency,
  total,
  isShowBalance,
  ...touchableProps
}: TokenBalanceItemProps) {
  const theme = useQuilletTheme().qlThemes;
  // The spread comes last, so a style from the caller replaces fullWidth instead of adding to it.
  // Until isReady both numbers are 0. A ready testnet token with value 5 shows 5 above a converted
  // 0. The chain name loses its suffix: "Polkadot Relay Chain" becomes "Polkadot".
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.fullWidth} {...touchableProps}>
      <View style={styles.row}>
        <Logo size={40} token={slug.toLowerCase()} isShowSubLogo subNetwork={chain} />
        <View style={styles.name}>
          <Typography.Text size="md" ellipsis style={[FontSemiBold, { color: theme.colorTextLight1 }]}>
            {symbol}
          </Typography.Text>
          <Typography.Text size="sm" ellipsis style={{ color: theme.colorTextLight4 }}>
            {chainDisplayName.replace(' Relay Chain', '')}
          </Typography.Text>
        </View>
        {isShowBalance ? (
          <View style={styles.amount}>
            <Number
              value={isReady ? total.value : 0}
              decimal={0}
              size={theme.fontSizeLG}
              textStyle={FontSemiBold}
              decimalOpacity={0.45}
            />
            <Number
              value={isReady && !isTestnet ? total.convertedValue : 0}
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
        <Icon phosphorIcon={DotsThreeIcon} size="sm" iconColor={theme.colorTextLight4} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  row: { height: tokenItem, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  name: { flex: 1 },
  amount: { alignItems: 'flex-end' },
});
