import { createDrawerNavigator } from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { isNoAccount } from '@/core/accounts/isNoAccount';
import { useCheckEmptyAccounts } from '@/core/accounts/useCheckEmptyAccounts';
import { handleDeeplinkOnFirstOpen } from '@/core/links/handleDeeplinkOnFirstOpen';
import { useWalletConnectLinks } from '@/core/links/useIncomingLinks';
import { useAppLock } from '@/core/lock/useAppLock';
import type { HomeDrawerParamList } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { RequestCreateMasterPasswordModal } from '@/screens/security/RequestCreateMasterPasswordModal';
import { getScreen } from '../screens';
import { isNewUser } from './decideRedirect';
import { drawerOptions, renderMenu } from './drawerOptions';
import { MainScreen } from './MainScreen';

/** In ms: the first data of the engine come in meanwhile. */
const LOADING_DELAY = 500;

const Drawer = createDrawerNavigator<HomeDrawerParamList>();

function HomeDrawer({ hasFirstScreen }: { hasFirstScreen: boolean }) {
  return (
    <Drawer.Navigator screenOptions={drawerOptions} drawerContent={renderMenu}>
      {hasFirstScreen && <Drawer.Screen name="FirstScreen" component={getScreen('FirstScreen')} />}
      <Drawer.Screen name="Main" component={MainScreen} />
    </Drawer.Navigator>
  );
}

/** Leads a user without accounts to the first screen, and everybody else to the tokens. */
export function Home() {
  const { accounts, hasMasterPassword, isReady } = useAppSelector(({ accountState }) => accountState);
  const isEmpty = useCheckEmptyAccounts();
  const { isLocked } = useAppLock();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    if (!isReady) return undefined;
    const timer = setTimeout(() => setIsLoading(false), LOADING_DELAY);
    return () => clearTimeout(timer);
  }, [isReady]);

  const isOpen = isReady && !isLoading;
  useEffect(() => {
    if (isOpen) void handleDeeplinkOnFirstOpen();
  }, [isOpen]);
  useWalletConnectLinks(!isLoading);

  // A new user is on the way to the sign-in: see `decideRedirect`.
  if (isLoading || isNewUser({ accounts, hasMasterPassword, isReady })) return <CenteredSpinner size={30} />;
  return (
    <>
      <HomeDrawer hasFirstScreen={isNoAccount(accounts) && hasMasterPassword} />
      {!isLocked && <RequestCreateMasterPasswordModal visible={!hasMasterPassword && !isEmpty} />}
    </>
  );
}
