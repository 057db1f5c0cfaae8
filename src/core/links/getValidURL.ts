import { encodeText } from '@/base/links/encodeText';
import { isValidURL } from '@/base/links/isValidURL';

/** The browser's search engine. */
export const searchDomain = 'duckduckgo.com';

export const getSearchURL = (text: string): string => `https://${searchDomain}/?q=${encodeText(text)}`;

/** The address that a typed text or a link stands for: a web address, or a search for anything else. */
export function getValidURL(text: string): string {
  if (!isValidURL(text)) return getSearchURL(text);
  return /^https?:\/\//.test(text) ? text : `https://${text}`;
}
