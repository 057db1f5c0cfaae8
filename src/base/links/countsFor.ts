import { getHost } from './getHost';

interface Site {
  /** Host and port. */
  id: string;
  /** Of the page that was connected. */
  url: string;
  isAllowed: boolean;
}

const isSafe = (url: string) => /^https:/i.test(url);

/**
 * Whether what the user has decided about a site counts for a page. Anybody in the same Wi-Fi can write an http page, so
 * pages by http and by https each ask for themselves. A block counts for both.
 */
export const countsFor = ({ id, url, isAllowed }: Site, pageUrl: string): boolean =>
  getHost(pageUrl) === id && (isSafe(pageUrl) === isSafe(url) || !isAllowed);
