const APP_SCHEME = 'quillet';

// What a page or a message may have the system open. Other schemes reach into the device: file:, content:, intent: …
const OPENABLE = new Set(['http', 'https', 'mailto', 'tel', 'sms', 'maps', 'geo', 'market', APP_SCHEME]);

export function isOpenable(url: string): boolean {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1];
  return scheme !== undefined && OPENABLE.has(scheme.toLowerCase());
}

export const isOwnLink = (url: string): boolean => url.toLowerCase().startsWith(`${APP_SCHEME}:`);
