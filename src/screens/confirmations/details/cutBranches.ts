import { groupDigits } from '@/base/numbers/groupDigits';
import { siteLimits } from '@/base/siteLimits';
import { i18n } from '@/i18n/i18n';

const { entries: mostEntries, rows: mostRows } = siteLimits.drawn;

const isBranch = (value: unknown): value is object => typeof value === 'object' && value !== null;
const sizeOf = (branch: object) => Object.keys(branch).length;

/**
 * How many entries are to be seen of each branch. Those near the top come first, and of these the short ones: a long list
 * hides nothing that lies beside it.
 */
function shareRows(root: object): ReadonlyMap<object, number> {
  const shares = new Map<object, number>();
  let left = mostRows;
  let level = [root];
  while (level.length > 0) {
    const next: object[] = [];
    for (const branch of [...level].sort((one, other) => sizeOf(one) - sizeOf(other))) {
      const share = Math.min(sizeOf(branch), mostEntries, left);
      left -= share;
      shares.set(branch, share);
      next.push(...Object.values(branch).slice(0, share).filter(isBranch));
    }
    level = next;
  }
  return shares;
}

/** A value with as many entries as can be drawn. The others are replaced by their number. */
export function cutBranches(root: unknown): unknown {
  if (!isBranch(root)) return root;
  const shares = shareRows(root);
  const cut = (value: unknown): unknown => {
    if (!isBranch(value)) return value;
    const share = shares.get(value) ?? 0;
    const entries = Object.entries(value);
    const shown = entries.slice(0, share).map(([key, entry]): [string, unknown] => [key, cut(entry)]);
    if (share < entries.length)
      shown.push(['…', i18n.formatString(i18n.common.andMore, groupDigits(String(entries.length - share), ','))]);
    return Array.isArray(value) ? shown.map(([, entry]) => entry) : Object.fromEntries(shown);
  };
  return cut(root);
}
