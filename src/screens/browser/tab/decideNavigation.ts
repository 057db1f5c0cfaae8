import { deeplinks, transformUniversalToNative } from '@/core/links/deeplinks';
import { readLink } from '@/core/links/readLink';
import { isWalletConnectLink } from '@/core/links/walletConnectLinks';
import { SERVER_PORT } from '@/core/web-runner/startValues';
import type { NavigationRequest } from '@/platform/web-view/types';

/** What becomes of an address to which a page wants to go. */
export type Navigation =
  | { type: 'load' }
  /** An insecure page: its secure form opens in the system's browser as well. */
  | { type: 'loadBoth'; secureUrl: string }
  /** The system opens it, or the app itself. */
  | { type: 'hand over'; url: string }
  | { type: 'follow app link'; url: string }
  | { type: 'pair'; uri: string }
  | { type: 'refuse' };

const load = { type: 'load' } as const;
const refuse = { type: 'refuse' } as const;

const systemLinks = /^(tel|mailto|maps|geo|sms):/i;

function parse(url: string): Partial<URL> {
  try {
    return new URL(url);
  } catch {
    return {};
  }
}

/** A page of the web. The engine's own page, on this device, is off limits. */
export function isWebPage(url: string): boolean {
  const { protocol = '', port } = parse(url);
  return /^https?:$/.test(protocol) && port !== String(SERVER_PORT);
}

const isLocalName = (url: string) => /(^|\.)localhost$/.test(parse(url).hostname ?? '');

function findAppLink(url: string): string | undefined {
  const [scheme, site] = deeplinks;
  const isAppLink =
    url.startsWith(scheme) || url === site || /^[/?#]/.test(url.startsWith(site) ? url.slice(site.length) : '');
  return isAppLink ? transformUniversalToNative(url).replace(`${scheme}/`, scheme) : undefined;
}

/**
 * @param isShown a tab that nobody sees opens nothing outside of itself
 * @param isTouched the user has just touched the page: without that it can't connect the wallet to anybody, nor lead the
 * user away from the browser again and again
 */
export function decideNavigation(
  { url, isTopFrame }: NavigationRequest,
  isShown: boolean,
  isTouched: boolean,
): Navigation {
  if (!isTopFrame) return isWebPage(url) || /^(about|blob|data):/i.test(url) ? load : refuse;

  const secureUrl = url.replace(/^http:/i, 'https:');
  const appLink = findAppLink(secureUrl); // the system would bring the user back with it
  if (systemLinks.test(url)) return isShown && isTouched ? { type: 'hand over', url } : refuse;
  if (!isTouched && (url.startsWith('wc:') || appLink)) {
    const isPage = appLink && isWebPage(url) && !isWalletConnectLink(readLink(appLink));
    return isPage ? load : refuse;
  }
  if (url.startsWith('wc:')) return isShown && !/^[^?]*\?requestId/.test(url) ? { type: 'pair', uri: url } : refuse;
  if (appLink) return isShown ? { type: 'follow app link', url: appLink } : refuse;
  if (url.includes('wc?requestId') || !isWebPage(url)) return refuse;
  const isInsecure = parse(url).protocol === 'http:' && !isLocalName(url);
  if (isInsecure && isShown && isTouched) return { type: 'loadBoth', secureUrl };
  return load;
}
