import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { getFigureWidth } from '@/components/design-system-ui/number/getFigureWidth';
import { i18n } from '@/i18n/i18n';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { InvalidAmountValue } from './invalidAmount';
import { useAmountText } from './useAmountText';

const LARGEST = 38;

/** An amount from outside, in the token's smallest unit; null empties the field. Each object counts once. */
export interface ForcedAmount {
  value: string | null;
}

export interface AmountProps extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> {
  ref?: Ref<TextInputInstance>;
  /** Of the token; undefined while that is missing. */
  decimals: number | undefined;
  /** The first text of the field; later ones are not read. */
  value?: string;
  /** Gets the token's smallest unit, an empty text, or `InvalidAmountValue`. */
  onChangeValue: (value: string) => void;
  /** The user has typed. */
  onInputChange?: () => void;
  forceUpdateValue?: ForcedAmount;
  /** The amount has changed, but nobody typed. */
  onSideEffectChange?: () => void;
  inputStyle?: StyleProp<TextStyle>;
}

/** The large amount in the middle of a screen. */
export function Amount({
  decimals,
  value = '',
  onChangeValue,
  onInputChange,
  forceUpdateValue,
  onSideEffectChange,
  inputStyle,
  ...inputProps
}: AmountProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  const amount = useAmountText({
    firstText: value,
    decimals,
    onChangeValue: (newValue, isValid) => onChangeValue(isValid ? newValue : InvalidAmountValue),
    onSideEffectChange,
  });
  useEffect(() => setSoftKeyboardMode('resize'), []);

  // Long amounts get smaller: one whose first digits are out of sight reads as another one.
  const [width, setWidth] = useState(0);
  const fittingSize = width / getFigureWidth(amount.text || '0');
  const fontSize = width > 0 ? Math.min(LARGEST, fittingSize) : LARGEST;

  const force = useEffectEvent(({ value: forced }: ForcedAmount) => {
    if (forced) amount.fill(forced);
    if (forced === null) amount.clear();
  });
  useEffect(() => {
    if (forceUpdateValue) force(forceUpdateValue);
  }, [forceUpdateValue]);

  return (
    <TextInput
      allowFontScaling={ALLOW_FONT_SCALING}
      autoCorrect={false}
      autoFocus
      keyboardType="decimal-pad"
      returnKeyType="done"
      placeholder={i18n.common.amount}
      placeholderTextColor={colorTextLight4}
      {...inputProps}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      value={amount.text}
      onChangeText={(text) => {
        amount.type(text);
        onInputChange?.();
      }}
      style={[styles.input, { color: colorTextLight1, fontSize }, inputStyle]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...FontSemiBold,
    lineHeight: 40,
    height: 62,
    paddingVertical: 0,
    textAlign: 'center',
    backgroundColor: 'transparent',
  },
});
