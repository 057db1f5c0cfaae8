// The first pattern that fits wins: most browsers also name those they descend from.
const browsers: [name: string, pattern: RegExp][] = [
  ['Firefox', /Firefox\/|FxiOS\//],
  ['Microsoft Edge', /Edg(e|A|iOS)?\//],
  ['Opera', /OPR\/|Opera/],
  ['Samsung Internet for Android', /SamsungBrowser\//],
  ['Chrome', /Chrome\/|CriOS\//],
  ['Safari', /Safari\//],
];
const systems: [name: string, pattern: RegExp][] = [
  ['iOS', /iPhone|iPad|iPod/],
  ['Android', /Android/],
  ['Windows', /Windows/],
  ['Chrome OS', /CrOS/],
  ['macOS', /Macintosh/],
  ['Linux', /Linux/],
];

const nameOf = (table: [string, RegExp][], text: string) => table.find(([, pattern]) => pattern.test(text))?.[0] ?? '';

export interface UserAgentInfo {
  browserName: string;
  osName: string;
  /** A phone; tablets don't count. */
  isMobile: boolean;
}

export function parseUserAgent(userAgent: string): UserAgentInfo {
  return {
    browserName: nameOf(browsers, userAgent),
    osName: nameOf(systems, userAgent),
    isMobile: /Mobi/.test(userAgent) && !/iPad|Tablet/.test(userAgent),
  };
}
