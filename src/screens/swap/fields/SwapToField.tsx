import type { BigNumber } from 'bignumber.js';
import { StyleSheet, View } from 'react-native';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import type { ChainAsset } from '@/chain-registry/types';
import { ActivityIndicator, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SwapField, type SwapSideProps } from './SwapField';

export interface SwapToFieldProps extends SwapSideProps {
  toAsset?: ChainAsset;
  /** In whole tokens. */
  swapValue: BigNumber;
  loading: boolean;
}

/** What comes back for it. */
export function SwapToField({ toAsset, swapValue, loading, ...side }: SwapToFieldProps) {
  const { colorTextSecondary, paddingSM } = useQuilletTheme().qlThemes;
  return (
    <SwapField {...side} label="To" asset={toAsset}>
      {loading ? (
        <View style={styles.spinner}>
          <ActivityIndicator size={20} />
        </View>
      ) : (
        <Typography.Text ellipsis style={[styles.amount, { color: colorTextSecondary, paddingHorizontal: paddingSM }]}>
          {swapCustomFormatter(swapValue.toFixed())}
        </Typography.Text>
      )}
    </SwapField>
  );
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'flex-end' },
  amount: { textAlign: 'right' },
});
