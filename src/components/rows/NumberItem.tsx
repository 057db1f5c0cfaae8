import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NumberProps } from '@/components/design-system-ui/number/Number';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { ColorSchema } from './getSchemaColor';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';
import { WholeNumber } from './WholeNumber';

const fontSizes = { xs: 10, sm: 12, md: 16, lg: 20, xl: 24 };

export interface NumberItemProps
  extends
    LoadingRowProps,
    Pick<NumberProps, 'value' | 'prefix' | 'suffix' | 'metadata' | 'formatType' | 'customFormatter' | 'unitColor'> {
  /** The value is shifted by this many places. */
  decimals?: number;
  size?: keyof typeof fontSizes;
  /** Right after the amount. */
  suffixNode?: ReactNode;
  /** The amount is at the right edge, not right after the label. */
  spaceBetween?: boolean;
  /** "even-odd" draws the fraction darker than the integer. */
  valueColorSchema?: ColorSchema | 'even-odd';
}

export function NumberItem({
  label,
  loading,
  decimals = 0,
  size,
  suffixNode,
  spaceBetween = true,
  valueColorSchema,
  unitColor,
  ...numberProps
}: NumberItemProps) {
  const { colorTextLight2, colorTextLight4 } = useQuilletTheme().qlThemes;
  const isTwoColored = valueColorSchema === 'even-odd';
  const { color } = useValueStyle(isTwoColored ? undefined : valueColorSchema);
  const colors = isTwoColored
    ? { intColor: colorTextLight2, decimalColor: colorTextLight4, unitColor: colorTextLight2 }
    : { textStyle: { color }, unitColor };
  return (
    <Row
      label={label}
      loading={loading}
      // The largest amounts have a label of the usual size.
      labelSize={size === 'xl' ? undefined : size}
      isGrowing={spaceBetween}
      isAmount
    >
      <View style={styles.amount}>
        <WholeNumber {...numberProps} {...colors} decimal={decimals} size={size ? fontSizes[size] : 14} />
        {suffixNode}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  amount: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
});
