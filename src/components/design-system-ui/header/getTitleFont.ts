const LARGE = { fontSize: 20, lineHeight: 28 };
/** Two of these lines fit into a header. */
const SMALL = { fontSize: 16, lineHeight: 18 };

/** About how wide a letter is, beside the size of its font. */
function getLetterWidth(letter: string): number {
  if (letter >= '\u2e80') return 1;
  return letter >= '\u0400' && letter < '\u0530' ? 0.62 : 0.57;
}

/** A title that a large font would cut off gets a smaller one and a second line. */
export function getTitleFont(title: string, room: number) {
  const width = Array.from(title, getLetterWidth).reduce((sum, letter) => sum + letter, 0) * LARGE.fontSize;
  return width <= room ? { ...LARGE, lines: 1 } : { ...SMALL, lines: 2 };
}
