import { lacksMasterPassword } from '@/core/accounts/isOwnAccount';
import type { RootRouteName, RootStackParamList } from '@/core/navigation/routes';
import { resetToHome } from '@/core/navigation/useGoHome';
import { store } from '@/core/store/store';

/** Leads on to what needed the master password. */
export function leaveCreatePassword({ pathName, state }: RootStackParamList['CreatePassword']): void {
  switch (pathName) {
    case 'Home':
      return resetToHome();
    case 'CreateAccount':
      return resetToHome(undefined, { name: 'CreateAccount', params: { keyTypes: state } });
    case 'MigratePassword':
      // With old accounts left the navigator opens that screen by itself.
      return store.getState().accountState.accounts.some(lacksMasterPassword) ? undefined : resetToHome();
    default:
      return resetToHome(undefined, { name: pathName as RootRouteName });
  }
}
