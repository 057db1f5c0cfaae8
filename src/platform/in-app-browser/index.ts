import { dismissBrowser, openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { nextReturn } from '../app-state/nextReturn';
import type { InAppBrowserOptions } from './types';

/**
 * Settles when the user closes the page. It lies above the app: call this within `withoutAutoLock` when the page belongs
 * to what the user is doing, and not when they may stay there to read.
 */
export async function openInAppBrowser(
  url: string,
  options?: InAppBrowserOptions,
): Promise<'dismissed' | 'unavailable'> {
  try {
    const { type } = await openBrowserAsync(url, options);
    // Android answers as soon as the page opens.
    if (type === WebBrowserResultType.OPENED) await nextReturn();
    return 'dismissed';
  } catch {
    return 'unavailable';
  }
}

/** Android has no such call: there the page stays until the user closes it. */
export async function closeInAppBrowser(): Promise<void> {
  try {
    await dismissBrowser();
  } catch {
    // Nothing is open, or nothing can close it.
  }
}
