import { encodeText } from '@/base/links/encodeText';
import { isAppLink, type Link } from './readLink';

/** Another app asks for a pairing, or only brings the user to a request that the engine has already received. */
export const isRequestLink = ({ query }: Link): boolean => query.startsWith('?requestId');

export const isWalletConnectLink = (link: Link): boolean =>
  isAppLink(link) ? link.host === 'wc' : link.scheme === 'https' && link.path.split('/')[1] === 'wc';

/** The system may hand over the bare URI of a pairing, which no route of the app answers. */
export function wrapPairingUri(url: string): string {
  if (!url.startsWith('wc:')) return url;
  const request = url.indexOf('?requestId');
  return request < 0 ? `quillet://wc?uri=${encodeText(url)}` : `quillet://wc${url.slice(request)}`;
}

/** The URI in a link's first parameter. Many sites forget to encode it: then it takes the rest of the link. */
export function getPairingUri({ query }: Link): string {
  const value = query.slice('?uri='.length);
  if (/^wc:[^&]*\?/.test(value)) return value;
  const [first = ''] = value.split('&');
  try {
    return decodeURIComponent(first);
  } catch {
    return first;
  }
}
