import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { type PickedDocument, TOO_LARGE } from './types';

/** Null when the user picked nothing. The system's picker lies above the app, so call this within `withoutAutoLock`. */
export async function pickDocument(): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ copyToCacheDirectory: true });
  const document = assets?.[0];
  if (!document) return null;
  const copy = new File(document.uri);
  const readText = async (maxSize: number) => {
    try {
      if (copy.size > maxSize) throw new Error(TOO_LARGE);
      return await copy.text();
    } finally {
      // The copy may hold an exported account.
      copy.delete();
    }
  };
  return { name: document.name, readText };
}
