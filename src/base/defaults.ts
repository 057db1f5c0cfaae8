/** What lists and inputs fall back to when the caller gives nothing. */

export const noop = (): void => undefined;

/** Calls any two items equal: a sort keeps the order. */
export const defaultSortFunc = (_first: unknown, _second: unknown): number => 0;
