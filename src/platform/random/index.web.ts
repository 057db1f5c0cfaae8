/**
 * Cryptographically strong bytes; the browser throws when asked for more than 65536 at once.
 */
export const getRandomBytes = (byteCount: number): Uint8Array => crypto.getRandomValues(new Uint8Array(byteCount));
