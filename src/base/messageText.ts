import { isHexBytes } from './isHexBytes';

// Control characters other than line breaks and tabs, and marks that change the reading direction.
// oxlint-disable-next-line no-control-regex -- they are what it looks for
const UNREADABLE = /[\u0000-\u0008\u000B\u000C\u000E-\u001F\u007F-\u009F\u061C\u200E\u200F\u202A-\u202E\u2066-\u2069]/;

function decodeUtf8(hex: string): string | null {
  try {
    return decodeURIComponent(hex.slice(2).replace(/../g, '%$&'));
  } catch {
    return null;
  }
}

const encodeUtf8 = (text: string): string =>
  `0x${Array.from(new TextEncoder().encode(text), (byte) => byte.toString(16).padStart(2, '0')).join('')}`;

/** A message as the user reads it before they sign: as text where its bytes are plain text, else as hex. */
export function readMessage(message: string): string {
  const text = isHexBytes(message) ? decodeUtf8(message) : message;
  if (!text) return message;
  if (UNREADABLE.test(text)) return isHexBytes(message) ? message : encodeUtf8(message);
  return /^<Bytes>([^]*)<\/Bytes>$/.exec(text)?.[1] ?? text;
}
