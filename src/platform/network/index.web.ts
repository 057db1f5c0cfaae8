/*
 * Keeps one flag, fed by the browser's events and by the `setNetwork` lever, and tells the
 * listeners when it flips.
 */
import { addLevers } from '../browserDevice';
import { Subscribers } from '../subscribers';

const listeners = new Subscribers<[boolean]>();
let isReachable = navigator.onLine;

function setNetwork(reachable: boolean): void {
  // A repeated report, such as a second true in a row, stops here.
  if (reachable === isReachable) return;
  // Set before the call, so a listener that queries the state gets the new one.
  isReachable = reachable;
  listeners.call(reachable);
}

window.addEventListener('online', () => setNetwork(true));
window.addEventListener('offline', () => setNetwork(false));
addLevers({ setNetwork });

export const getIsInternetReachable = async (): Promise<boolean> => isReachable;

export const onNetworkChange = (listener: (reachable: boolean) => void): (() => void) => listeners.add(listener);
