/*
 * Checks which accounts remain to be moved and how the counter reads, with `new` as the one
 * set-aside address in all cases.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { countOldAccounts, findOldAccounts } from './oldAccounts';

const account = (address: string, fields: Partial<WalletAccount> = {}) => ({ address, ...fields });
const moved = { isMasterPassword: true };

// In the second case `a` is moved but not set aside, so it still counts in the total: 2 - 1 + 1
// gives `02/02`.
test.each<[string, WalletAccount[], string[], string]>([
  ['the first of two', [account('a'), account('b')], ['a', 'b'], '01/02'],
  ['one was moved in this visit', [account('a', moved), account('b')], ['b'], '02/02'],
  ['one had the master password before', [account('new', moved), account('a')], ['a'], '01/01'],
  [
    'others hold no key of the wallet',
    [account('ALL'), account('watched', { isExternal: true }), account('a')],
    ['a'],
    '01/01',
  ],
])('%s', (_, accounts, left, counter) => {
  const found = findOldAccounts(accounts, new Set(['new']));
  expect(found.left.map(({ address }) => address)).toEqual(left);
  expect(countOldAccounts(found)).toBe(counter);
});
