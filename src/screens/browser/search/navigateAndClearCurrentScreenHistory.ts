import { CommonActions } from '@react-navigation/native';
import type { RootStackParamList, ScreenProps } from '@/core/navigation/routes';

/** Goes on to another screen, from which nothing leads back to the current one. */
export function navigateAndClearCurrentScreenHistory<Target extends keyof RootStackParamList>(
  navigation: ScreenProps<'BrowserSearch'>['navigation'],
  currentRoute: keyof RootStackParamList,
  target: Target,
  params: RootStackParamList[Target],
): void {
  navigation.dispatch((state) => {
    const routes = state.routes.filter(({ name }) => name !== currentRoute);
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
  navigation.dispatch(CommonActions.navigate(target, params));
}
