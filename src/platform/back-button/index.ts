import { BackHandler } from 'react-native';

/** Handlers are asked from the newest to the oldest, until one answers true. */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const exitApp = (): void => BackHandler.exitApp();
