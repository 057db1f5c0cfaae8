/** Marks a literal as a key of the translation catalogue; whoever shows the text may translate it. */
export const detectTranslate = (text: string): string => text;
