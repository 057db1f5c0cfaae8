import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import type { PickedDocument } from './types';

/** Null when the user picked nothing. The system's picker lies above the app, so call this within `withoutAutoLock`. */
export async function pickDocument(): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ copyToCacheDirectory: true });
  const document = assets?.[0];
  if (!document) return null;
  const copy = new File(document.uri);
  try {
    return { name: document.name, text: await copy.text() };
  } finally {
    // The copy may hold an exported account.
    copy.delete();
  }
}
