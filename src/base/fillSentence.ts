/** Puts values into the named gaps of a sentence: "You need {{number}}". */
export const fillSentence = (sentence: string, values: Readonly<Record<string, string | number>>): string =>
  sentence.replace(/\{\{(\w+)\}\}/g, (gap, name: string) => String(Object.hasOwn(values, name) ? values[name] : gap));
