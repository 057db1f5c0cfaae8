/** A colour of three or six hex digits as an rgba text. An alpha above 1 and up to 100 is a percentage. */
export function convertHexColorToRGBA(hex: string, alpha = 1): string {
  const digits = hex.replace('#', '');
  const sixDigits = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const channels = [0, 2, 4].map((start) => Number.parseInt(sixDigits.slice(start, start + 2), 16));
  const opacity = alpha > 1 && alpha <= 100 ? alpha / 100 : alpha;
  return `rgba(${[...channels, opacity].join(',')})`;
}
