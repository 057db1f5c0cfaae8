const digitsOf = (hex: string) => {
  const digits = hex.replace(/^0x/, '');
  return digits.length % 2 === 0 ? digits : `0${digits}`;
};

/** r, s and v in a row, each in whole bytes. */
export const signatureToHex = ({ r, s, v }: { r: string; s: string; v: number | string }): string =>
  [r, s, Number(v).toString(16)].map(digitsOf).join('');
