import type { WalletAccount } from '@/base/records/accounts';
import { decideRedirect, type RedirectInput } from './decideRedirect';

const all: WalletAccount = { address: 'ALL' };
const own: WalletAccount = { address: '5Own', isMasterPassword: true };
const old: WalletAccount = { address: '5Old' };
const watched: WalletAccount = { address: '5Watched', isExternal: true };

const calm: RedirectInput = {
  routeNames: ['Home'],
  isReady: true,
  isAppLocked: false,
  isKeyringLocked: false,
  hasMasterPassword: true,
  accounts: [all, own, watched],
  requestCount: 0,
  tokenRequestCount: 0,
};
const locked = { isAppLocked: true, isKeyringLocked: true };
const onboarding = { ...locked, accounts: [all] };

it.each<[string, Partial<RedirectInput>, string | null]>([
  ['nothing to do', {}, null],
  ['a new user', { ...locked, hasMasterPassword: false, accounts: [] }, 'UserLogin'],
  ['a wallet that has not been read yet', { isReady: false, hasMasterPassword: false, accounts: [] }, null],
  ['a new user at the sign-in', { hasMasterPassword: false, accounts: [], routeNames: ['UserLogin'] }, null],
  ['a request', { requestCount: 1 }, 'Confirmations'],
  ['a request before the first change of the stack', { requestCount: 1, routeNames: [] }, null],
  ['a request while an account is created', { requestCount: 1, routeNames: ['Home', 'CreateAccount'] }, null],
  ['a request while locked', { requestCount: 1, ...locked }, 'Login'],
  ['an old account', { accounts: [all, old] }, 'MigratePassword'],
  ['an old account and a request', { accounts: [old], requestCount: 1 }, 'MigratePassword'],
  [
    'the same during the migration: neither undoes the other',
    { accounts: [old], requestCount: 1, routeNames: ['Home', 'MigratePassword'] },
    null,
  ],
  ['an old account without a master password', { accounts: [old], hasMasterPassword: false }, null],
  ['locked', locked, 'Login'],
  ['locked before the first change of the stack', { ...locked, routeNames: [] }, 'Login'],
  ['locked without a master password', { ...locked, hasMasterPassword: false }, null],
  ['locked at the lock', { ...locked, routeNames: ['Home', 'Login'] }, null],
  ['locked, but still without accounts', { ...onboarding, routeNames: ['CreatePassword'] }, null],
  ['the same on Home with an open keyring', { ...onboarding, isKeyringLocked: false }, null],
  ['the same on Home with a locked keyring', onboarding, 'Login'],
  [
    'a token of a site that is open',
    { requestCount: 1, tokenRequestCount: 1, routeNames: ['Home', 'BrowserTabsManager'] },
    null,
  ],
  [
    'a token and a signature',
    { requestCount: 2, tokenRequestCount: 1, routeNames: ['BrowserTabsManager'] },
    'Confirmations',
  ],
  ['a request while a token is imported', { requestCount: 2, routeNames: ['BrowserTabsManager', 'ImportToken'] }, null],
])('%s', (_, change, redirect) => {
  expect(decideRedirect({ ...calm, ...change })).toBe(redirect);
});
