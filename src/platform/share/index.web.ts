/*
 * Opens no share sheet: each call replaces `lastShared`, which is handed to the levers, and
 * reports success.
 */
import { addLevers, type BrowserDevice } from '../browserDevice';
import type { SharedImage } from './types';

let lastShared: BrowserDevice['lastShared'] = null;

addLevers({
  // A getter, since a plain property would keep the null from load time.
  get lastShared() {
    return lastShared;
  },
});

export async function shareText(text: string, title?: string): Promise<boolean> {
  lastShared = { text, title };
  return true;
}

export async function shareImage({ message, pngBase64, title }: SharedImage): Promise<boolean> {
  lastShared = { text: message, title, pngBase64 };
  return true;
}
