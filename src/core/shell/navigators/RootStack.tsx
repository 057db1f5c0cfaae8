import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RootStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { LoadingScreen } from '../LoadingScreen';
import { getScreen } from '../screens';
import { DrawerScreen } from './DrawerScreen';
import { Home } from './Home';
import { rootRoutes } from './rootRoutes';
import { suspendScreen } from './suspendScreen';

const Stack = createNativeStackNavigator<RootStackParamList>();

const navigators = { Home, Drawer: DrawerScreen };
const screenRoutes = Object.keys(rootRoutes) as (keyof typeof rootRoutes)[];

export function RootStack({ isAppReady }: { isAppReady: boolean }) {
  const { colorBgMask } = useQuilletTheme().qlThemes;
  const hasMasterPassword = useAppSelector(({ accountState }) => accountState.hasMasterPassword);

  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, animation: 'fade' }}
      screenLayout={suspendScreen}
      UNSTABLE_router={stackRules}
    >
      {isAppReady ? (
        <>
          {screenRoutes.map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              component={name === 'Home' || name === 'Drawer' ? navigators[name] : getScreen(name)}
              options={rootRoutes[name]}
            />
          ))}
          <Stack.Group
            screenOptions={{ presentation: 'transparentModal', contentStyle: { backgroundColor: colorBgMask } }}
          >
            <Stack.Screen
              name="Confirmations"
              component={getScreen('Confirmations')}
              options={{ gestureEnabled: false, animationDuration: 100 }}
            />
            {hasMasterPassword && (
              // Opaque: what lies under it leaves the screen, and with it the reach of keyboards and screen readers.
              <Stack.Screen
                name="Login"
                component={getScreen('Login')}
                options={{ presentation: 'fullScreenModal', gestureEnabled: false }}
              />
            )}
            <Stack.Screen name="UnlockModal" component={getScreen('UnlockModal')} />
          </Stack.Group>
        </>
      ) : (
        <Stack.Screen name="LoadingScreen" component={LoadingScreen} />
      )}
    </Stack.Navigator>
  );
}
