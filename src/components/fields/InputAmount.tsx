import { useEffect, type Ref } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputInstance, type TextStyle } from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { Button } from '@/components/design-system-ui/button/Button';
import { i18n } from '@/i18n/i18n';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import { DisabledStyle, FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FieldErrors } from './FieldErrors';
import { useAmountText } from './useAmountText';

export interface InputAmountProps {
  ref?: Ref<TextInputInstance>;
  /** Of the token; undefined while that is missing. */
  decimals: number | undefined;
  /** `value` is in the token's smallest unit; it is empty, and `isValid` false, for a text that is not an amount. */
  onChangeValue: (value: string, isValid: boolean) => void;
  /** The first amount of the box, in the token's smallest unit; later ones are not read. */
  value?: string;
  /** In the token's smallest unit. */
  maxValue?: string;
  showMaxButton?: boolean;
  /** Whether the amount is the maximum because the user asked for it. */
  onSetMax?: (isMax: boolean) => void;
  /** Holds the amount at the maximum. */
  forceUpdateMaxValue?: boolean;
  errorMessages?: string[];
  placeholder?: string;
  disable?: boolean;
  textAlign?: 'left' | 'center' | 'right';
  externalStyle?: StyleProp<TextStyle>;
}

/** The field for an amount: the user types whole tokens, the owner gets the smallest unit. */
export function InputAmount({
  ref,
  decimals,
  onChangeValue,
  value = '',
  maxValue,
  showMaxButton = true,
  onSetMax,
  forceUpdateMaxValue = false,
  errorMessages,
  placeholder = i18n.placeholder.amount,
  disable = false,
  textAlign,
  externalStyle,
}: InputAmountProps) {
  const { qlThemes } = useQuilletTheme();
  const amount = useAmountText({
    firstText: value && decimals !== undefined ? getInputValuesFromString(value, decimals) : '',
    decimals,
    heldAmount: forceUpdateMaxValue ? maxValue : undefined,
    onChangeValue,
    onSetMax,
  });
  useEffect(() => setSoftKeyboardMode('resize'), []);

  return (
    <>
      <View
        style={[
          styles.box,
          { backgroundColor: qlThemes.colorBgSecondary, borderRadius: qlThemes.borderRadiusLG },
          disable && DisabledStyle,
          !!errorMessages?.length && { marginBottom: qlThemes.sizeXS },
        ]}
      >
        {/* Without a length limit: a pasted text would be cut to another amount before it could be read. */}
        <TextInput
          ref={ref}
          allowFontScaling={ALLOW_FONT_SCALING}
          autoCorrect={false}
          keyboardType="decimal-pad"
          returnKeyType="done"
          placeholder={placeholder}
          placeholderTextColor={qlThemes.colorTextLight4}
          editable={!disable}
          value={amount.text}
          onChangeText={amount.type}
          style={[
            styles.input,
            { fontSize: qlThemes.fontSize, color: qlThemes.colorTextTertiary, paddingHorizontal: qlThemes.sizeSM },
            { textAlign },
            externalStyle,
          ]}
        />
        {showMaxButton && (
          <Button
            type="ghost"
            size="xs"
            disabled={disable || !maxValue}
            externalTextStyle={{ color: qlThemes.colorSuccess }}
            onPress={() => maxValue && amount.fill(maxValue)}
          >
            {i18n.common.max}
          </Button>
        )}
      </View>
      <FieldErrors messages={errorMessages} />
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: 48, flexDirection: 'row', alignItems: 'center' },
  input: { ...FontMedium, flex: 1, minWidth: 0, height: '100%', paddingVertical: 0 },
});
