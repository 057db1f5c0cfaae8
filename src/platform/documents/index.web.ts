import { pickFile } from '../pickFile';
import type { PickedDocument } from './types';

/** Null when the user picked nothing. */
export async function pickDocument(): Promise<PickedDocument | null> {
  const file = await pickFile();
  return file && { name: file.name, text: await file.text() };
}
