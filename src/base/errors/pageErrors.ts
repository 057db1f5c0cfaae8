/** Texts that dApp pages know, with the codes that their libraries look for. */
export const REJECTED = 'Rejected by user';
export const SITE_BLOCKED = 'Site is blocked';
export const NOT_CONNECTED = 'This account is not connected to the site';
export const UNKNOWN_CHAIN = 'Unrecognized chain';
export const TOO_MANY_REQUESTS = 'Too many requests';

const codes: ReadonlyMap<string, number> = new Map([
  [REJECTED, 4001],
  [SITE_BLOCKED, 4100],
  [NOT_CONNECTED, 4100],
  ['This request is not supported', 4200],
  [UNKNOWN_CHAIN, 4902],
  [TOO_MANY_REQUESTS, -32005],
]);

export const pageErrorCode = (text: string): number => codes.get(text) ?? -32603;
