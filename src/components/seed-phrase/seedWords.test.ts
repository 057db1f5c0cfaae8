/*
 * Checks the numbering and the rows of the grid, and that completeness depends on the words' order
 * and not on their keys.
 */
import { groupWords, isPhraseComplete } from './seedWords';

test('the words are in rows of three, by number', () => {
  const rows = groupWords('a b c d e f g h i j').map((row) => row.map(({ prefixText, title }) => prefixText + title));
  expect(rows).toEqual([['01a', '02b', '03c'], ['04d', '05e', '06f'], ['07g', '08h', '09i'], ['10j']]);
});

// `slice(2)` cuts the index and the dash, so only one-digit indexes work here. The second pick
// reads "b a a", which isn't the phrase.
test('a word that occurs twice fits both places', () => {
  const pick = (...keys: string[]) => keys.map((wordKey) => ({ wordKey, word: wordKey.slice(2) }));
  expect(isPhraseComplete(pick('2-a', '1-b', '0-a'), 'a b a')).toBe(true);
  expect(isPhraseComplete(pick('1-b', '2-a', '0-a'), 'a b a')).toBe(false);
});
