/*
 * Works out what a token amount is worth and draws it in brackets. The asset is looked up by
 * `tokenSlug` and the price by the asset's price id, both in the store, so the worth follows price
 * changes without new props.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetPriceId } from '@/chain-registry/assets';
import { Number, Typography } from '@/components/design-system-ui';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface AmountValueConverterProps {
  /** In the token's smallest unit. */
  value: string;
  tokenSlug: string;
  style?: StyleProp<ViewStyle>;
}

/** What an amount is worth: "($ 12.5)". */
export function AmountValueConverter({ value, tokenSlug, style }: AmountValueConverterProps) {
  const { colorSuccess, fontSizeLG } = useQuilletTheme().qlThemes;
  const asset = useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, tokenSlug));
  // A token without a price counts as 0, so its worth is shown as zero.
  const price = useAppSelector((state) => ownValue(state.price.priceMap, _getAssetPriceId(asset)) ?? 0);
  const symbol = useAppSelector((state) => state.price.currencyData.symbol);

  // Moves the point by the token's decimals, then multiplies: 2500000 with 6 decimals is 2.5,
  // which at a price of 5 is worth 12.5. A result that isn't finite is drawn as 0.
  const worth = new Decimal(value).shiftedBy(-_getAssetDecimals(asset)).times(price);
  const color = { color: colorSuccess };
  return (
    <View style={[styles.row, style]}>
      <Typography.Text size="lg" style={color}>
        (
      </Typography.Text>
      <Number
        value={worth.isFinite() ? worth : 0}
        decimal={0}
        prefix={symbol}
        size={fontSizeLG}
        intColor={colorSuccess}
        decimalColor={colorSuccess}
        unitColor={colorSuccess}
      />
      <Typography.Text size="lg" style={color}>
        )
      </Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'baseline' } });
