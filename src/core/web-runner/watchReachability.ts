import { createAsking } from '@/base/createAsking';
import { getAppState, onAppStateChange } from '@/platform/app-state';
import { getIsInternetReachable, onNetworkChange } from '@/platform/network';

/** In ms. The network may come back a moment after the screen, and old news of its end arrives only then. */
const RETURN_TIME = 1_000;

/**
 * Reports whether the internet can be reached, while the app is in front: Android cuts apps in the background off the
 * network, and that is no lost connection.
 */
export function watchReachability(listener: (isReachable: boolean) => void): () => void {
  const { ask, drop } = createAsking();
  let returnTimeout: ReturnType<typeof setTimeout> | undefined;
  let isSettled = getAppState() === 'active';

  // Only changes are reported, and the app may have been opened offline.
  const askNow = () => void ask(getIsInternetReachable(), listener).catch(() => undefined);

  const stops = [
    onNetworkChange((isReachable) => {
      if (!isSettled) return;
      drop();
      listener(isReachable);
    }),
    onAppStateChange((state) => {
      clearTimeout(returnTimeout);
      isSettled = false;
      drop();
      if (state !== 'active') return;
      returnTimeout = setTimeout(() => {
        isSettled = true;
        askNow();
      }, RETURN_TIME);
    }),
    drop,
    () => clearTimeout(returnTimeout),
  ];
  if (isSettled) askNow();
  return () => stops.forEach((stop) => stop());
}
