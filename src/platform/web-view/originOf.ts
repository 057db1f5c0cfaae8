/** Scheme and host of an address, as Android's web view names them ("file://" for files); empty when it has none. */
export const originOf = (url: string): string => /^[a-z][a-z0-9+.-]*:\/\/[^/?#]*/i.exec(url)?.[0] ?? '';
