import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useContext, useEffect } from 'react';
import { DataContext } from '@/core/feeds/DataContext';
import type { TransactionStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { getScreen } from '../screens';
import { suspendScreen } from './suspendScreen';

const Stack = createNativeStackNavigator<TransactionStackParamList>();

const routes: (keyof TransactionStackParamList)[] = [
  'SendNFT',
  'SendFund',
  'Bridge',
  'Stake',
  'Withdraw',
  'Unbond',
  'ClaimReward',
  'CancelUnstake',
  'Earning',
  'Swap',
];

/** The stack of everything that ends in a transaction. */
export function TransactionScreen() {
  const { awaitStores } = useContext(DataContext);

  useEffect(() => {
    // Started now, the data are there when the user comes to the screens that wait for them.
    awaitStores(['price', 'balance', 'earning']).catch(() => undefined);
    awaitStores(['price', 'balance', 'swap']).catch(() => undefined);
  }, [awaitStores]);

  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, animation: 'slide_from_right', gestureEnabled: false }}
      screenLayout={suspendScreen}
      UNSTABLE_router={stackRules}
    >
      {routes.map((name) => (
        <Stack.Screen key={name} name={name} component={getScreen(name)} />
      ))}
    </Stack.Navigator>
  );
}
