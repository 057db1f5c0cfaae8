import { addLevers } from '../browserDevice';
import { Subscribers } from '../subscribers';
import { isOpenable, isOwnLink } from './isOpenable';

const listeners = new Subscribers<[string]>();
const openedLinks: string[] = [];

addLevers({ openLink: (url) => listeners.call(url), openedLinks });

/** The link that launched the app: the page's query parameter "link". */
export const getInitialLink = async (): Promise<string | null> => new URLSearchParams(location.search).get('link');

/** Incoming links, those of `openLink` with the app's own scheme among them. */
export const onLink = (listener: (url: string) => void): (() => void) => listeners.add(listener);

/** Hands the address to the system. False when nothing can open it. */
export async function openLink(url: string): Promise<boolean> {
  if (!isOpenable(url)) return false;
  openedLinks.push(url);
  if (isOwnLink(url)) {
    // An event of its own, as from outside.
    setTimeout(() => listeners.call(url));
  } else {
    window.open(url, '_blank', 'noopener');
  }
  return true;
}

export async function openAppSettings(): Promise<void> {
  openedLinks.push('app-settings:');
}

/** Back to the app that opened this one by a link. */
export function returnToCaller(): void {
  openedLinks.push('caller:');
}
