import { BackHandler, Linking, Platform } from 'react-native';
import { isOpenable } from './isOpenable';

/** The link that launched the app. */
export const getInitialLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

/** Incoming links, those of `openLink` with the app's own scheme among them. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Hands the address to the system. False when nothing can open it. */
export async function openLink(url: string): Promise<boolean> {
  if (!isOpenable(url)) return false;
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** Back to the app that opened this one by a link. iOS has no such call: the user finds the way back at the top of the screen. */
export function returnToCaller(): void {
  if (Platform.OS === 'android') BackHandler.exitApp();
}
