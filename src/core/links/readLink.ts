import { deeplinks } from './deeplinks';

export interface Link {
  url: string;
  scheme: string;
  /** Of an app link the first segment, of any other the web host. */
  host: string;
  /** "" or what follows the host, from its slash on. */
  path: string;
  /** "" or what follows the path, from its question mark on. */
  query: string;
}

/** Schemes compare without regard to letter case; the system passes them on as the sender wrote them. */
export function readLink(url: string): Link {
  const [, scheme = '', host = '', path = '', query = ''] =
    /^([a-z][a-z\d+.-]*):\/\/([^/?#]*)(\/[^?#]*)?(\?[^#]*)?/i.exec(url) ?? [];
  return { url, scheme: scheme.toLowerCase(), host, path, query };
}

export const isAppLink = ({ scheme }: Link): boolean => `${scheme}://` === deeplinks[0];

/** The parameters as written in the link, not decoded. */
export const readParameters = ({ query }: Link): Map<string, string> =>
  new Map(
    query
      .slice(1)
      .split('&')
      .map((piece) => piece.split('='))
      .map(([name = '', value = '']) => [name, value]),
  );
