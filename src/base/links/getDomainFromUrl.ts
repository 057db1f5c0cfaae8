/** Host and port of a web address, without "www."; a text without scheme is cut at its first slash. */
export const getDomainFromUrl = (url: string): string =>
  url
    .replace(/^https?:\/\//, '')
    .replace(/^www\./, '')
    .split('/', 1)
    .join();
