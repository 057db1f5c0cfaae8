import type { RootStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { LoadingScreen } from '../LoadingScreen';
import { getScreen } from '../screens';
import { createLayeredStack } from './createLayeredStack';
import { DrawerScreen } from './DrawerScreen';
import { Home } from './Home';
import { rootRoutes } from './rootRoutes';
import { suspendScreen } from './suspendScreen';

const Stack = createLayeredStack<RootStackParamList>();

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
              options={{ animationDuration: 100 }}
            />
            {hasMasterPassword && <Stack.Screen name="Login" component={getScreen('Login')} />}
            <Stack.Screen name="UnlockModal" component={getScreen('UnlockModal')} />
          </Stack.Group>
        </>
      ) : (
        <Stack.Screen name="LoadingScreen" component={LoadingScreen} />
      )}
    </Stack.Navigator>
  );
}
