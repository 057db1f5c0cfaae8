import { useEffect, useEffectEvent, useState } from 'react';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { isTooLong, readTypedAmount } from './readTypedAmount';

export interface AmountTextOptions {
  firstText: string;
  /** Of the token; undefined while it is missing, as for a moment after the engine has started again. */
  decimals: number | undefined;
  /** The amount is held at this one, in the token's smallest unit. */
  heldAmount?: string;
  onChangeValue: (value: string, isValid: boolean) => void;
  onSetMax?: (isMax: boolean) => void;
  /** The amount has changed, but nobody typed. */
  onSideEffectChange?: () => void;
}

/** The text of an amount field, and the amounts that follow from it. */
export function useAmountText({
  firstText,
  decimals: knownDecimals,
  heldAmount,
  onChangeValue,
  onSetMax,
  onSideEffectChange,
}: AmountTextOptions) {
  // The box can show a text that is not an amount ("12."): the last one that was is kept separately.
  const [text, setText] = useState(firstText);
  const [amountText, setAmountText] = useState(firstText);
  const [isTouched, setIsTouched] = useState(false);

  const show = (newAmountText: string) => {
    setText(newAmountText);
    setAmountText(newAmountText);
  };

  const [shownFor, setShownFor] = useState<Pick<AmountTextOptions, 'decimals' | 'heldAmount'>>({
    decimals: knownDecimals,
  });
  // A text must not be cut, nor an amount dropped, because its token is missing.
  const decimals = knownDecimals ?? shownFor.decimals;
  if (shownFor.decimals !== decimals || shownFor.heldAmount !== heldAmount) {
    setShownFor({ decimals, heldAmount });
    if (heldAmount) {
      show(getInputValuesFromString(heldAmount, decimals ?? 0));
    } else if (isTouched && shownFor.decimals !== decimals) {
      show(readTypedAmount(amountText, decimals).text);
    }
  }

  // This runs only when the decimals change: owners pass a new `onChangeValue` with every render.
  const reportForDecimals = useEffectEvent((newDecimals: number | undefined) => {
    if (isTouched && !heldAmount) {
      const { value, isValid } = readTypedAmount(amountText, newDecimals);
      onChangeValue(value, isValid);
      onSetMax?.(false);
      onSideEffectChange?.();
    }
  });
  useEffect(() => reportForDecimals(decimals), [decimals]);

  // Another token with the same maximum counts too: its form starts empty.
  const reportHeld = useEffectEvent((amount: string, _decimals?: number) => onChangeValue(amount, true));
  useEffect(() => {
    if (heldAmount) reportHeld(heldAmount, decimals);
  }, [heldAmount, decimals]);

  return {
    text,

    type: (typed: string) => {
      // Digits can still be taken from an amount that was filled in.
      if (isTooLong(typed) && typed.length > text.length) return;
      const amount = readTypedAmount(typed, decimals);
      setIsTouched(true);
      setText(amount.text);
      if (amount.isValid || decimals === undefined) setAmountText(amount.text);
      onChangeValue(amount.value, amount.isValid);
      onSetMax?.(false);
    },

    fill: (max: string) => {
      setIsTouched(true);
      show(getInputValuesFromString(max, decimals ?? 0));
      onChangeValue(max, true);
      onSetMax?.(true);
      onSideEffectChange?.();
    },

    clear: () => {
      setIsTouched(false);
      show('');
    },
  };
}
