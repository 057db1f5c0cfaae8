/** For a part of an address. Half a character, as a cut emoji leaves it, has no place in one and is left out. */
export const encodeText = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));
