import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { HomeDrawerParamList } from './routes';

/** Closes whatever is open. An open Home is kept, on its first screen: a new one would begin with its spinner. */
export function resetToHome(target?: NavigatorScreenParams<HomeDrawerParamList>): void {
  const home = navigationRef.getRootState()?.routes.find(({ name }) => name === 'Home');
  navigationRef.resetRoot({ index: 0, routes: [{ key: home?.key, name: 'Home', params: target }] });
}

/** Gives the way out of whatever is open: Home alone, on its first screen or on the one that is named. */
export const useGoHome = (target?: NavigatorScreenParams<HomeDrawerParamList>) => () => resetToHome(target);
