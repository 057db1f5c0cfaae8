import Share from 'react-native-share';
import type { SharedImage } from './types';

/** False when the user closed the sheet without sharing. It lies above the app, so call this within `withoutAutoLock`. */
export async function shareText(text: string, title?: string): Promise<boolean> {
  const { success } = await Share.open({ message: text, title, failOnCancel: false });
  return success;
}

export async function shareImage({ message, pngBase64, title }: SharedImage): Promise<boolean> {
  const url = `data:image/png;base64,${pngBase64}`;
  const { success } = await Share.open({
    message,
    title,
    url,
    type: 'image/png',
    useInternalStorage: true,
    failOnCancel: false,
  });
  return success;
}
