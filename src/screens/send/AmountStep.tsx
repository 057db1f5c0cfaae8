/*
 * Shows the amount field of a transfer and hands a valid amount to the converter below it. The
 * form owns the value: the input reports changes to it, and `validate` compares the amount with a
 * maximum requested anew for each check. `onType` tells the parent that the user has edited the
 * text, and `forcedAmount` lets the parent put a value into the input.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type TextInputInstance } from 'react-native';
import { Amount, type ForcedAmount } from '@/components/fields/Amount';
import { AmountValueConverter } from '@/components/fields/AmountValueConverter';
import { FormItem } from '@/components/fields/FormItem';
import { isInvalidAmountValue } from '@/components/fields/invalidAmount';
import type { MaxAmount } from '@/core/transactions/useMaxTransferable';
import { checkAmount } from './checkAmount';
import type { SendForm, SendValues } from './SendForm';

export interface AmountStepProps {
  ref: Ref<TextInputInstance>;
  form: SendForm;
  values: SendValues;
  decimals: number;
  forcedAmount?: ForcedAmount;
  getNewestMax: () => Promise<MaxAmount>;
  onType: () => void;
  disabled: boolean;
}

/** How much. */
export function AmountStep({
  ref,
  form,
  values,
  decimals,
  forcedAmount,
  getNewestMax,
  onType,
  disabled,
}: AmountStepProps) {
  const { value, asset } = values;
  const validate = async (amount: string) => {
    // An error that comes with the maximum wins over the check of the amount; without one, the
    // amount is compared with that maximum.
    const { value: max, error } = await getNewestMax();
    return error ?? checkAmount(amount, max, decimals);
  };
  return (
    <View style={styles.content}>
      <FormItem
        name="value"
        control={form.control}
        rules={{ validate }}
        style={styles.amount}
        render={({ field }) => (
          <Amount
            ref={ref}
            decimals={decimals}
            placeholder="0"
            editable={!disabled}
            forceUpdateValue={forcedAmount}
            onChangeValue={field.onChange}
            onInputChange={() => {
              // The error belongs to the text before this edit, so it goes at once rather than
              // with the next check.
              form.clearErrors('value');
              onType();
            }}
            onSideEffectChange={field.onBlur}
            onBlur={field.onBlur}
          />
        )}
      />
      <AmountValueConverter value={value && !isInvalidAmountValue(value) ? value : '0'} tokenSlug={asset} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  amount: { alignSelf: 'stretch' },
});
