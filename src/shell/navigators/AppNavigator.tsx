import { DarkTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { touchGuard } from '@/components/design-system-ui/touch-shield/touchGuard';
import { TouchShield } from '@/components/design-system-ui/touch-shield/TouchShield';
import { updateCurrentRoute } from '@/core/feeds/settings';
import { useIncomingLinks } from '@/core/links/useIncomingLinks';
import { navigationRef } from '@/core/navigation/navigationRef';
import { useShowAppPopup } from '@/core/remote-content/useShowAppPopup';
import { onBackButton } from '@/platform/back-button';
import { THEME_PRESET } from '@/theme/themePreset';
import { ErrorBoundary } from '../crash/ErrorBoundary';
import { loadScreens } from '../lazy';
import { RootStack } from './RootStack';
import { useRedirects } from './useRedirects';

const theme = { ...DarkTheme, colors: THEME_PRESET.dark.colors };

/** When the app is drawn again, the new container comes before the old one goes, which must not clear the reference. */
function keepContainer(container: typeof navigationRef.current) {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
}

/** The library listens to the back button of phones alone. */
function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** All screens, and the rules that move the user between them. */
export function AppNavigator({ isAppReady }: { isAppReady: boolean }) {
  const [routeNames, setRouteNames] = useState<readonly string[]>([]);

  const showAppPopup = useShowAppPopup();

  const readRoutes = (state: NavigationState | undefined) => setRouteNames(state?.routes.map(({ name }) => name) ?? []);
  const onStateChange = (state: NavigationState | undefined) => {
    if (!state) return;
    touchGuard.start();
    readRoutes(state);
    const route = state.routes[state.index];
    updateCurrentRoute(route);
    if (route) showAppPopup(route);
  };

  useIncomingLinks();
  useRedirects(routeNames);
  useEffect(() => onBackButton(goBack), []);
  useEffect(() => {
    if (isAppReady) loadScreens();
  }, [isAppReady]);

  return (
    <NavigationContainer
      ref={keepContainer}
      theme={theme}
      documentTitle={{ enabled: false }}
      // When the app is drawn again while locked, the first routes are no change, but the lock must cover them.
      onReady={() => readRoutes(navigationRef.getRootState())}
      onStateChange={onStateChange}
    >
      <ErrorBoundary>
        <RootStack isAppReady={isAppReady} />
        <TouchShield />
      </ErrorBoundary>
    </NavigationContainer>
  );
}
