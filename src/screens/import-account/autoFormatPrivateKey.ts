export const HEX_PREFIX = '0x';

/** Keys are often copied without their prefix. */
export function autoFormatPrivateKey(text: string): string {
  const key = text.trim();
  return key.startsWith(HEX_PREFIX) ? key : HEX_PREFIX + key;
}
