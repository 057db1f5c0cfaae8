const widths: Record<string, number> = { '0': 0.73, '1': 0.41, '.': 0.36, ',': 0.36, ' ': 0.3, M: 0.9 };
const WIDE_DIGIT = 0.66;

/** About how wide a number is in the semibold font, as a part of the font's size: a "0" is almost twice a "1". */
export const getFigureWidth = (text: string): number =>
  Array.from(text, (letter) => widths[letter] ?? WIDE_DIGIT).reduce((sum, width) => sum + width, 0);
