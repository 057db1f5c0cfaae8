/** Contracts give theirs in one byte. An amount with absurdly many would have more digits than a phone can write. */
export const areDecimals = (value: unknown): boolean =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) < 256;
