import type { WalletAccount } from '@/base/records/accounts';
import { isNoAccount } from '@/core/accounts/isNoAccount';
import { lacksMasterPassword } from '@/core/accounts/isOwnAccount';

export interface RedirectInput {
  /** Names of the routes in the root stack, the one in front last; empty until the stack reports a change. */
  routeNames: readonly string[];
  /** The keyring has been read: until then an empty wallet says nothing. */
  isReady: boolean;
  isAppLocked: boolean;
  isKeyringLocked: boolean;
  hasMasterPassword: boolean;
  accounts: WalletAccount[];
  /** Requests that wait for the user, and how many of them are sites that add a token. */
  requestCount: number;
  tokenRequestCount: number;
}

/** Where the user is needed before anything else. */
export type Redirect = 'UserLogin' | 'Login' | 'MigratePassword' | 'Confirmations';

/** Nobody has signed in here yet: the sign-in takes the place of Home. */
export const isNewUser = ({
  isReady,
  hasMasterPassword,
  accounts,
}: Pick<RedirectInput, 'isReady' | 'hasMasterPassword' | 'accounts'>): boolean =>
  isReady && !hasMasterPassword && isNoAccount(accounts);

export function decideRedirect(input: RedirectInput): Redirect | null {
  const front = input.routeNames.at(-1);
  if (front === 'Home' && isNewUser(input)) return 'UserLogin';
  if (input.isAppLocked) return needsLogin(front, input) ? 'Login' : null;
  if (front === undefined) return null;
  // First the password: a request may need the very account that is to be moved.
  if (needsMigration(input)) return isOneOf(front, migrationPlaces) ? null : 'MigratePassword';
  return hasRequest(front, input) ? 'Confirmations' : null;
}

const migrationPlaces = ['MigratePassword', 'UnlockModal', 'Login'];
const requestPlaces = ['Confirmations', 'CreateAccount', 'CreatePassword', 'Login', 'UnlockModal'];
/** They answer the request of a site that adds a token themselves. */
const tokenImportPlaces = ['ImportToken', 'ImportNft'];

const isOneOf = (name: string, names: readonly string[]) => names.includes(name);

function needsLogin(front: string | undefined, { hasMasterPassword, accounts, isKeyringLocked }: RedirectInput) {
  if (!hasMasterPassword || front === 'Login' || front === 'UnlockModal') return false;
  const isOnboarding = front === 'UserLogin' || front === 'CreatePassword' || (front === 'Home' && !isKeyringLocked);
  return !(isOnboarding && isNoAccount(accounts));
}

const needsMigration = ({ hasMasterPassword, accounts }: RedirectInput) =>
  hasMasterPassword && accounts.some(lacksMasterPassword);

function hasRequest(front: string, { routeNames, requestCount, tokenRequestCount }: RedirectInput): boolean {
  if (isOneOf(front, requestPlaces) || isOneOf(front, tokenImportPlaces)) return false;
  // The browser opens the import screens by itself.
  const isBrowsing = routeNames.includes('BrowserTabsManager');
  return requestCount - (isBrowsing ? tokenRequestCount : 0) > 0;
}
