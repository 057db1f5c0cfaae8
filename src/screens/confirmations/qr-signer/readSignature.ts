import { isHexBytes } from '@/base/isHexBytes';

/** The signature that a code holds as bare hex digits; the engine judges whether it fits. */
export function readSignature(text: string): string | null {
  const signature = `0x${text}`;
  return text && isHexBytes(signature) ? signature : null;
}
