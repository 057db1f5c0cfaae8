import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { HomeDrawerParamList, RootRouteName } from './routes';

interface NextRoute {
  name: RootRouteName;
  params?: object;
}

/**
 * Closes whatever is open, except for the lock screen: an answer that comes late must not lift the lock. An open Home is
 * kept, on its first screen: a new one would begin with its spinner.
 *
 * @param next opens above Home
 */
export function resetToHome(target?: NavigatorScreenParams<HomeDrawerParamList>, next?: NextRoute): void {
  const open = navigationRef.getRootState()?.routes ?? [];
  const home = open.find(({ name }) => name === 'Home');
  const lock = open.filter(({ name }) => name === 'Login').map(({ key, name }) => ({ key, name }));
  const above = next ? [next, ...lock] : lock;
  navigationRef.resetRoot({
    index: above.length,
    routes: [{ key: home?.key, name: 'Home', params: target }, ...above],
  });
}

/** Gives the way out of whatever is open: Home alone, on its first screen or on the one that is named. */
export const useGoHome = (target?: NavigatorScreenParams<HomeDrawerParamList>) => () => resetToHome(target);
