import type { BigNumber } from 'bignumber.js';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { balanceFormatter, type FormatterOptions, type NumberFormatter } from '@/base/numbers/balanceFormatter';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Typography } from '../typography/Typography';
import { getNumberParts } from './numberParts';

const SMALL_SCALE = 24 / 38;
const NO_BREAK_SPACE = '\u00A0';

export interface NumberProps {
  /** In the token's smallest unit. */
  value: BigNumber.Value;
  decimal: number;
  size?: number;
  prefix?: string;
  suffix?: string;
  /** "custom" takes the `customFormatter`. */
  formatType?: string;
  customFormatter?: NumberFormatter;
  metadata?: FormatterOptions;
  /** Draws fraction and suffix smaller. */
  subFloatNumber?: boolean;
  /** Draws the prefix in a size and style of its own. */
  subFloatUnit?: boolean;
  subFloatUnitFontSize?: number;
  subFloatUnitStyle?: StyleProp<TextStyle>;
  intColor?: string;
  intOpacity?: number;
  decimalColor?: string;
  decimalOpacity?: number;
  unitColor?: string;
  unitOpacity?: number;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** An amount as the user reads it: "~1,234.56 M DOT". */
export function Number({
  value,
  decimal,
  size = 16,
  prefix,
  suffix,
  formatType,
  customFormatter,
  metadata,
  subFloatNumber = false,
  subFloatUnit = false,
  subFloatUnitFontSize,
  subFloatUnitStyle,
  intColor = '#fff',
  intOpacity = 1,
  decimalColor = '#fff',
  decimalOpacity = 1,
  unitColor = '#fff',
  unitOpacity = 1,
  textStyle,
  style,
}: NumberProps) {
  const { fontSize, lineHeight } = useQuilletTheme().qlThemes;
  const formatter = (formatType === 'custom' && customFormatter) || balanceFormatter;
  const { integer, fraction, unit } = getNumberParts(value, decimal, formatter, metadata);

  // The usual line would cut the digits of a large number.
  const inSize = (points: number) => ({ fontSize: points, lineHeight: Math.max(points * 1.3, fontSize * lineHeight) });
  const smallSize = subFloatNumber ? size * SMALL_SCALE : size;
  const integerStyle = [{ color: intColor, opacity: intOpacity }, inSize(size), textStyle, { fontSize: size }];
  const fractionStyle = [
    { color: decimalColor, opacity: decimalOpacity },
    inSize(smallSize),
    textStyle,
    { fontSize: smallSize },
  ];
  const unitStyle = { color: unitColor, opacity: unitOpacity };
  const prefixStyle = [
    unitStyle,
    inSize(size),
    textStyle,
    subFloatUnit ? [{ fontSize: subFloatUnitFontSize ?? size }, subFloatUnitStyle] : { fontSize: size },
  ];
  const suffixStyle = [inSize(smallSize), textStyle, unitStyle, { fontSize: smallSize }];

  return (
    <View style={[styles.row, style]}>
      {prefix ? <Typography.Text style={prefixStyle}>{prefix}</Typography.Text> : null}
      <Typography.Text style={integerStyle}>{integer}</Typography.Text>
      {fraction ? <Typography.Text style={fractionStyle}>{fraction}</Typography.Text> : null}
      {unit ? <Typography.Text style={integerStyle}>{` ${unit}`}</Typography.Text> : null}
      {suffix ? <Typography.Text style={suffixStyle}>{NO_BREAK_SPACE + suffix}</Typography.Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Digits of two sizes share one baseline.
  row: { flexDirection: 'row', alignItems: 'baseline' },
});
