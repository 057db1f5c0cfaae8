/** What a form holds in place of an amount for a text that is none. */
export const InvalidAmountValue = '__NAN__';

export const isInvalidAmountValue = (value: string): boolean => value === InvalidAmountValue;
