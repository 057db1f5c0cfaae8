import type { BigNumber } from 'bignumber.js';
import { CaretRightIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Divider, Icon, Typography } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { QuoteRate } from '@/components/swap/QuoteRate';
import type { SwapQuote } from '@/core/messages/records/swap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { QuoteResetTime } from './QuoteResetTime';

export interface QuoteBlockProps {
  quote: SwapQuote;
  aliveUntil: number;
  isLoading: boolean;
  /** In the currency of the prices. */
  estimatedFee: BigNumber;
  currencySymbol: string;
  openDetails: () => void;
}

/** The offer that "Swap" takes. */
export function QuoteBlock({
  quote,
  aliveUntil,
  isLoading,
  estimatedFee,
  currencySymbol,
  openDetails,
}: QuoteBlockProps) {
  const { colorTextLight4, sizeSM } = useQuilletTheme().qlThemes;
  return (
    <View style={{ gap: sizeSM }}>
      <Divider />
      <MetaInfo labelColorScheme="gray" valueColorScheme="light">
        <MetaInfo.Default label="Quote rate" loading={isLoading}>
          <QuoteRate quote={quote} isPrecise />
        </MetaInfo.Default>
        <MetaInfo.Number label="Estimated fee" loading={isLoading} value={estimatedFee} prefix={currencySymbol} />
      </MetaInfo>
      {!isLoading && (
        <View style={styles.row}>
          <QuoteResetTime quoteAliveUntilValue={aliveUntil} />
          <TouchableOpacity accessibilityRole="button" onPress={openDetails} style={styles.link}>
            <Typography.Text style={{ color: colorTextLight4 }}>View swap quote</Typography.Text>
            <Icon phosphorIcon={CaretRightIcon} size="xs" iconColor={colorTextLight4} />
          </TouchableOpacity>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 8 },
});
