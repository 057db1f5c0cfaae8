/** A word that was picked, and where it was offered: a phrase may hold a word twice. */
export interface PickedWord {
  word: string;
  wordKey: string;
}

export interface WordEntry {
  key: string;
  title: string;
  /** "01" for the first word. */
  prefixText: string;
}

const WORDS_PER_ROW = 3;

export const splitPhrase = (phrase: string): string[] => phrase.split(' ');

export const getWordKey = (word: string, index: number): string => `${index}-${word}`;

/** The rows of the numbered grid; the last one holds what is left over. */
export function groupWords(phrase: string): WordEntry[][] {
  const entries = splitPhrase(phrase).map((word, index) => ({
    key: getWordKey(word, index),
    title: word,
    prefixText: String(index + 1).padStart(2, '0'),
  }));
  const rows: WordEntry[][] = [];
  for (let start = 0; start < entries.length; start += WORDS_PER_ROW) {
    rows.push(entries.slice(start, start + WORDS_PER_ROW));
  }
  return rows;
}

export const isPhraseComplete = (picked: PickedWord[], phrase: string): boolean =>
  picked.map(({ word }) => word).join(' ') === phrase;
