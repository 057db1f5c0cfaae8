import { siteLimits } from '@/base/siteLimits';

/** In characters: what any message costs the app besides its length. */
export const EACH = 1_000;

/** Measures what the pages of a tab send. It is forgotten at the pace at which they may send. */
export function createFlowMeter(): (length: number) => 'pass' | 'refuse' | 'close' {
  const { length: most, time } = siteLimits.flow;
  let total = 0;
  let last = Date.now();
  return (length) => {
    const now = Date.now();
    const forgotten = (Math.max(0, now - last) / time) * most;
    // One message alone closes no page, however long.
    total = Math.max(0, total - forgotten) + Math.min(length, most) + EACH;
    last = now;
    if (total > 2 * most) return 'close';
    return total > most || length > siteLimits.request ? 'refuse' : 'pass';
  };
}
