/** The host without its port; a text without "://" as it is. */
export const getHostName = (url: string): string =>
  url.includes('://') ? (url.split('://')[1]?.split('/', 1)[0]?.split(':', 1)[0] ?? '') : url;
