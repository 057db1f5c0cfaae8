/*
 * Checks isDerivable on partial accounts: sr25519 suffices unless the account is external, an
 * Ethereum account also needs isMasterAccount, and a missing type gives false.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { isDerivable } from './isDerivable';

test.each<[boolean, Partial<WalletAccount>]>([
  [true, { type: 'sr25519' }],
  [true, { type: 'ethereum', isMasterAccount: true }],
  [false, { type: 'ethereum' }],
  [false, { type: 'bitcoin' }],
  [false, { type: 'sr25519', isExternal: true }],
  [false, {}],
])('%s for %j', (isPossible, account) => {
  expect(isDerivable({ address: 'any', ...account })).toBe(isPossible);
});
