import { useContext, useEffect, useEffectEvent } from 'react';
import { useCheckEmptyAccounts } from '@/core/accounts/useCheckEmptyAccounts';
import { AppModalContext } from '@/core/confirm-modal/AppModalContext';
import { useAppLock } from '@/core/lock/useAppLock';
import { navigationRef } from '@/core/navigation/navigationRef';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { decideRedirect, type Redirect } from './decideRedirect';

/** In ms. */
const LOGIN_PERIOD = 300;

function resetTo(...names: ('Home' | 'MigratePassword' | 'UserLogin')[]): void {
  const open = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  if (open.join() === names.join()) return;
  navigationRef.resetRoot({ index: names.length - 1, routes: names.map((name) => ({ name })) });
}

function openLogin(): void {
  // Else the crash screen has taken the place of the routes.
  if (navigationRef.isReady()) navigationRef.navigate('Login');
}

const go: Record<Exclude<Redirect, 'Login'>, () => void> = {
  UserLogin: () => resetTo('UserLogin'),
  MigratePassword: () => resetTo('Home', 'MigratePassword'),
  Confirmations: () => navigationRef.navigate('Confirmations'),
};

/** False before the stack's first change, and as long as the app is loading. */
const hasScreens = ([first]: readonly string[]) => first !== undefined && first !== 'LoadingScreen';

/** Brings the user where they are needed. `routeNames` are those of the root stack, as it last reported them. */
export function useRedirects(routeNames: readonly string[]): void {
  const { isLocked: isAppLocked } = useAppLock();
  const {
    accounts,
    hasMasterPassword,
    isReady,
    isLocked: isKeyringLocked,
  } = useAppSelector(({ accountState }) => accountState);
  const requestCount = useAppSelector(({ requestState }) => requestState.numberOfConfirmations);
  const tokenRequestCount = useAppSelector(({ requestState }) => Object.keys(requestState.addTokenRequest).length);
  const isEmpty = useCheckEmptyAccounts();

  const redirect = decideRedirect({
    routeNames,
    isReady,
    isAppLocked,
    isKeyringLocked,
    hasMasterPassword,
    accounts,
    requestCount,
    tokenRequestCount,
  });

  const hasRequests = requestCount > 0;
  useEffect(() => {
    // What was said before would cover the first rows of the request.
    if (hasRequests) toast.hideAll();
  }, [hasRequests]);

  const isStackReady = hasScreens(routeNames);
  useEffect(() => {
    // Without accounts there is nothing left to show but what Home leads to.
    if (isStackReady && isEmpty) resetTo('Home');
  }, [isStackReady, isEmpty]);

  useEffect(() => {
    // Decided again at every change of the routes: the user may have gone elsewhere meanwhile.
    if (redirect && redirect !== 'Login' && hasScreens(routeNames)) go[redirect]();
  }, [redirect, routeNames]);

  const isLoginDue = isStackReady && redirect === 'Login';
  const hideConfirmModal = useEffectEvent(useContext(AppModalContext).hideConfirmModal);
  useEffect(() => {
    if (!isLoginDue) return undefined;
    hideConfirmModal();
    openLogin();
    // Until it is in front. Changes of the routes don't put it off: somebody who moves about quickly could keep it away.
    const timer = setInterval(openLogin, LOGIN_PERIOD);
    return () => clearInterval(timer);
  }, [isLoginDue]);
}
