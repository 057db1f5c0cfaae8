import { lacksMasterPassword } from '@/core/accounts/isOwnAccount';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { RootRouteName, RootStackParamList } from '@/core/navigation/routes';
import { store } from '@/core/store/store';

const goHome = (next?: { name: RootRouteName; params?: object }) =>
  navigationRef.resetRoot({ index: next ? 1 : 0, routes: next ? [{ name: 'Home' }, next] : [{ name: 'Home' }] });

/** Leads on to what needed the master password. */
export function leaveCreatePassword({ pathName, state }: RootStackParamList['CreatePassword']): void {
  switch (pathName) {
    case 'Home':
      return goHome();
    case 'CreateAccount':
      return goHome({ name: 'CreateAccount', params: { keyTypes: state } });
    case 'MigratePassword':
      // With old accounts left the navigator opens that screen by itself.
      return store.getState().accountState.accounts.some(lacksMasterPassword) ? undefined : goHome();
    default:
      return goHome({ name: pathName as RootRouteName });
  }
}
