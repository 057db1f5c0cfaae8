import { createDrawerNavigator } from '@react-navigation/drawer';
import type { TransactionDrawerParamList } from '@/core/navigation/routes';
import { getScreen } from '../screens';
import { drawerOptions, renderMenu } from './drawerOptions';
import { TransactionScreen } from './TransactionScreen';

const Drawer = createDrawerNavigator<TransactionDrawerParamList>();

/** The menu beside the transactions and the purchase of tokens. */
export function DrawerScreen() {
  return (
    <Drawer.Navigator initialRouteName="TransactionAction" screenOptions={drawerOptions} drawerContent={renderMenu}>
      <Drawer.Screen name="TransactionAction" component={TransactionScreen} />
      <Drawer.Screen name="BuyToken" component={getScreen('BuyToken')} />
    </Drawer.Navigator>
  );
}
