import { StyleSheet, View } from 'react-native';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import { _getAssetSymbol } from '@/chain-registry/assets';
import { Typography } from '@/components/design-system-ui';
import type { ColorSchema } from '@/components/rows/getSchemaColor';
import { useValueStyle } from '@/components/rows/useValueStyle';
import { WholeNumber } from '@/components/rows/WholeNumber';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import type { SwapQuote } from '@/core/messages/records/swap';

export interface QuoteRateProps {
  quote: Pick<SwapQuote, 'pair' | 'rate'>;
  colorScheme?: ColorSchema;
  /** With the digits of the swap screen, where rates are compared. */
  isPrecise?: boolean;
}

const precise = { formatType: 'custom', customFormatter: swapCustomFormatter, metadata: { maxNumberFormat: 8 } };

/** "1 DOT ~ 0.0021 ETH" */
export function QuoteRate({ quote: { pair, rate }, colorScheme, isPrecise = false }: QuoteRateProps) {
  const textStyle = useValueStyle(colorScheme);
  const look = { decimal: 0, size: textStyle.fontSize, textStyle, unitColor: textStyle.color };
  return (
    <View style={styles.line}>
      <WholeNumber {...look} value={1} suffix={_getAssetSymbol(useGetChainAssetInfo(pair.from))} />
      <Typography.Text style={textStyle}> ~ </Typography.Text>
      <WholeNumber
        {...look}
        {...(isPrecise && precise)}
        value={rate}
        suffix={_getAssetSymbol(useGetChainAssetInfo(pair.to))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' } });
