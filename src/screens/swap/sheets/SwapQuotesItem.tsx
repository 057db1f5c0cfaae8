import { CheckCircleIcon, SealCheckIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import { _getAssetSymbol } from '@/chain-registry/assets';
import { Icon, Typography, Web3Block } from '@/components/design-system-ui';
import { WholeNumber } from '@/components/rows/WholeNumber';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import type { SwapQuote } from '@/core/messages/records/swap';
import { getReceivedAmount } from '@/core/swap/swapAmounts';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SwapQuotesItemProps {
  quote: SwapQuote;
  isRecommend: boolean;
  selected: boolean;
  onSelect?: (quote: SwapQuote) => void;
}

/** What one provider offers. */
export function SwapQuotesItem({ quote, isRecommend, selected, onSelect }: SwapQuotesItemProps) {
  const { colorTextSecondary, colorPrimary, colorSuccess, colorBgSecondary, borderRadiusLG } =
    useQuilletTheme().qlThemes;
  const fromAsset = useGetChainAssetInfo(quote.pair.from);
  const toAsset = useGetChainAssetInfo(quote.pair.to);
  return (
    <Web3Block
      onPress={() => onSelect?.(quote)}
      customStyle={{ container: { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG } }}
      middleItem={
        <>
          <View style={styles.line}>
            <Typography.Text ellipsis style={[styles.shrink, { color: colorTextSecondary }]}>
              {quote.provider.name}
            </Typography.Text>
            {isRecommend && <Icon phosphorIcon={SealCheckIcon} weight="fill" size="xs" iconColor={colorPrimary} />}
          </View>
          <View style={styles.line}>
            <Typography.Text style={{ color: colorTextSecondary }}>Est.receive</Typography.Text>
            <WholeNumber
              value={getReceivedAmount(quote, fromAsset, toAsset)}
              decimal={0}
              suffix={_getAssetSymbol(toAsset)}
              size={14}
              formatType="custom"
              customFormatter={swapCustomFormatter}
              metadata={{ maxNumberFormat: 8 }}
            />
          </View>
        </>
      }
      rightItem={selected && <Icon phosphorIcon={CheckCircleIcon} weight="fill" size="sm" iconColor={colorSuccess} />}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  shrink: { flexShrink: 1 },
});
