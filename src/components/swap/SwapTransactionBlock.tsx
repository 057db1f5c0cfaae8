import type { BigNumber } from 'bignumber.js';
import { ArrowRightIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import { _getAssetDecimals, _getAssetOriginChain, _getAssetSymbol } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { Icon, Logo, Number, Typography } from '@/components/design-system-ui';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { getBalanceValue } from '@/core/balances/balanceValues';
import type { SwapTxData } from '@/core/messages/records/swap';
import { getMinimumReceived, getReceivedAmount } from '@/core/swap/swapAmounts';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What a swap gives and what it receives. */
export function SwapTransactionBlock({ data: { quote, slippage } }: { data: Pick<SwapTxData, 'quote' | 'slippage'> }) {
  const { colorBgSecondary, colorTextLight1, borderRadiusLG, padding } = useQuilletTheme().qlThemes;
  const fromAsset = useGetChainAssetInfo(quote.pair.from);
  const toAsset = useGetChainAssetInfo(quote.pair.to);
  const given = getBalanceValue(quote.fromAmount, _getAssetDecimals(fromAsset));
  const received = getMinimumReceived(getReceivedAmount(quote, fromAsset, toAsset), slippage, toAsset);
  return (
    <View style={[styles.panel, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG, padding }]}>
      <Side slug={quote.pair.from} asset={fromAsset} amount={given} />
      <Icon phosphorIcon={ArrowRightIcon} size="md" iconColor={colorTextLight1} />
      <Side slug={quote.pair.to} asset={toAsset} amount={received} />
    </View>
  );
}

function Side({ slug, asset, amount }: { slug: string; asset: ChainAsset | undefined; amount: BigNumber }) {
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.side}>
      <Logo
        token={slug.toLowerCase()}
        size={24}
        shape="circle"
        isShowSubLogo
        subNetwork={_getAssetOriginChain(asset)}
      />
      <Number
        value={amount}
        decimal={0}
        formatType="custom"
        customFormatter={swapCustomFormatter}
        metadata={{ maxNumberFormat: 8 }}
        style={styles.amount}
      />
      <Typography.Text style={{ color: colorTextTertiary }}>{_getAssetSymbol(asset)}</Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  side: { flex: 1, alignItems: 'center', gap: 4 },
  amount: { flexWrap: 'wrap', justifyContent: 'center' },
});
