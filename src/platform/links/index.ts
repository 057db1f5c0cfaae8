import { BackHandler, Linking, Platform } from 'react-native';
import { Subscribers } from '../subscribers';
import { isOpenable, isOwnLink } from './isOpenable';

const listeners = new Subscribers<[string]>();

/** The link that launched the app. */
export const getInitialLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

/** Incoming links, those of `openLink` with the app's own scheme among them. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  const stop = listeners.add(listener);
  return () => {
    subscription.remove();
    stop();
  };
}

/** Hands the address to the system. False when nothing can open it. */
export async function openLink(url: string): Promise<boolean> {
  if (!isOpenable(url)) return false;
  if (isOwnLink(url)) {
    // An event of its own, as from outside. Through the system the app would leave the screen, and lock itself.
    setTimeout(() => listeners.call(url));
    return true;
  }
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
