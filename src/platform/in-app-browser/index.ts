import { openBrowserAsync } from 'expo-web-browser';

export async function openInAppBrowser(url: string): Promise<'dismissed' | 'unavailable'> {
  try {
    await openBrowserAsync(url);
    return 'dismissed';
  } catch {
    return 'unavailable';
  }
}
