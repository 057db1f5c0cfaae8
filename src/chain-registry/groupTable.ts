/*
 * Expands short rows into full records keyed by slug; a repeated slug would keep only its last
 * row. The symbol is the text before the first hyphen, DEV for `DEV-MoonbaseDev`, so each slug
 * needs a hyphen: without one the cut would just drop the last character.
 */
import type { groups } from './data/groups';
import { groupPicture } from './pictures';
import type { MultiChainAsset } from './types';

export function makeGroupTable(rows: typeof groups): Record<string, MultiChainAsset> {
  return Object.fromEntries(
    rows.map(([slug, name, originChainAsset, priceId]) => [
      slug,
      {
        slug,
        originChainAsset,
        name,
        symbol: slug.slice(0, slug.indexOf('-')),
        priceId,
        // The one group of a test network's token.
        hasValue: slug !== 'DEV-MoonbaseDev',
        icon: groupPicture(slug),
      },
    ]),
  );
}
