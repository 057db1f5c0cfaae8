/*
 * Picks a file through the browser's chooser and leaves its contents unread until `readText` is
 * called.
 */
import { pickFile } from '../pickFile';
import { type PickedDocument, TOO_LARGE } from './types';

/** Null when the user picked nothing. */
export async function pickDocument(): Promise<PickedDocument | null> {
  const file = await pickFile();
  if (!file) return null;
  const readText = async (maxSize: number) => {
    // The size is checked before reading, so an oversized file is not loaded; exactly `maxSize`
    // bytes still pass.
    if (file.size > maxSize) throw new Error(TOO_LARGE);
    return file.text();
  };
  return { name: file.name, readText };
}
