import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { addLevers } from '@/platform/browserDevice';
import { isBrowserBuild } from '@/platform/platform-name';
import type { RootStackParamList } from './routes';

/** For code outside the screens. Requests made before the container is ready do nothing but warn: ask `isReady()`. */
export const navigationRef = createNavigationContainerRef<RootStackParamList>();

if (isBrowserBuild) {
  addLevers({ openRoute: (name, params) => navigationRef.dispatch(CommonActions.navigate(name, params)) });
}
