let separatorHere: string | undefined;

/** Between the thousands in the phone's language; some languages leave numbers of four digits ungrouped. */
export const getThousandsSeparator = (): string => {
  separatorHere ??= /1(.*)2/.exec((1234.56).toLocaleString())?.[1] ?? '';
  return separatorHere;
};

export const groupDigits = (integer: string, separator: string = getThousandsSeparator()): string =>
  integer.replace(/\B(?=(\d{3})+$)/g, separator);
