/** The form's value while the typed text is not an amount. */
export const InvalidAmountValue = '__NAN__';

export const isInvalidAmountValue = (value: string): boolean => value === InvalidAmountValue;
