import type { DrawerContentComponentProps, DrawerNavigationOptions } from '@react-navigation/drawer';
import { DrawerMenu } from './DrawerMenu';

/** Both drawers cover the whole screen, and only a control opens them. */
export const drawerOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: 'front',
  swipeEnabled: false,
  drawerStyle: { width: '100%', borderTopRightRadius: 0, borderBottomRightRadius: 0 },
};

export const renderMenu = (props: DrawerContentComponentProps) => <DrawerMenu {...props} />;
