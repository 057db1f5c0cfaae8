import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { HomeDrawerParamList } from './routes';

/** Gives the way out of whatever is open: Home alone, on its first screen or on the one that is named. */
export const useGoHome = (target?: NavigatorScreenParams<HomeDrawerParamList>) => () => {
  navigationRef.resetRoot({ index: 0, routes: [{ name: 'Home', params: target }] });
};
