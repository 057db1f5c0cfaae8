import { ok, type Answer, type Request } from './http.ts';

/** The wallet keeps its user away from sites under these hosts. */
const deny = ['scam.localhost'];

/** The favicon service, which draws a site's first letter, and the list of phishing sites. */
export function aboutSites({ path }: Request): Answer {
  if (path === '/phishing.json') return ok({ allow: [], deny });
  const host = /^\/ip2\/([\w.:-]+)\.(ico|png)$/.exec(path)?.[1];
  if (!host) return null;
  const hue = Buffer.from(host).reduce((sum, letter) => (sum * 31 + letter) % 360, 7);
  const letter = host.charAt(0).toUpperCase();
  const body = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" rx="12" fill="hsl(${hue} 60% 45%)"/><text x="32" y="45" font-family="sans-serif" font-size="36" font-weight="700" text-anchor="middle" fill="#fff">${letter}</text></svg>`;
  return { status: 200, type: 'image/svg+xml', body };
}
