import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { nextReturn } from '../app-state/nextReturn';

/** Settles when the user closes the page. It lies above the app, so call this within `withoutAutoLock`. */
export async function openInAppBrowser(url: string): Promise<'dismissed' | 'unavailable'> {
  try {
    const { type } = await openBrowserAsync(url);
    // Android answers as soon as the page opens.
    if (type === WebBrowserResultType.OPENED) await nextReturn();
    return 'dismissed';
  } catch {
    return 'unavailable';
  }
}
