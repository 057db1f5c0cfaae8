import { deeplinks } from '@/core/links/deeplinks';
import { followLink } from '@/core/links/followLink';
import { resolveRoute } from '@/core/links/resolveRoute';

const [appScheme] = deeplinks;

/**
 * Opens the app's own links as such, and any other page in the wallet's browser. It must not arrive as a link from
 * outside: such a link comes back after the next unlock.
 */
export function openContentLink(url: string | null | undefined): void {
  if (!url) return;
  const isOwnLink = url.startsWith(appScheme) || resolveRoute(url);
  void followLink(isOwnLink ? url : `${appScheme}browser?url=${encodeURIComponent(url)}`);
}
