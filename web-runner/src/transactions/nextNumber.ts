import type { Claims, Trace } from './family';

/** How many numbers of an account its chain has used up, and how many with those that wait for a block. */
export interface Numbers {
  used: number;
  pending: number;
}

/** The number of the next transaction; the old one of a transaction whose place is to be taken, while it is free. */
export function nextNumber({ used, pending }: Numbers, replaced: readonly Trace[], { nonces }: Claims): number {
  const free = replaced.flatMap(({ nonce }) => (nonce !== undefined && nonce >= used ? [nonce] : []));
  if (free.length > 0) return Math.min(...free);
  let next = pending;
  // The first free one: behind a gap transactions would wait until somebody fills it.
  while (nonces.includes(next)) next += 1;
  return next;
}
