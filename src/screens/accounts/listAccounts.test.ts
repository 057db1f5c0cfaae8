import type { WalletAccount } from '@/base/records/accounts';
import { listAccounts, searchAccounts } from './listAccounts';

const all = { address: 'ALL' };
const named = (address: string, name?: string): WalletAccount => ({ address, name });
const [first, second, third] = [named('0xAA', 'Savings'), named('0xBB'), named('5Cc', 'Orvantic Account')];

test.each([
  ['one account', [all, first], '0xAA', [first]],
  ['the current one in the middle', [all, first, second, third], '0xBB', [all, second, first, third]],
  ['all of them', [first, all, second], 'ALL', [all, first, second]],
  ['a current account that is gone', [all, first, second], '0xGone', [all, first, second]],
])('the order with %s', (_, accounts, current, rows) => {
  expect(listAccounts(accounts, current)).toEqual(rows);
});

test.each([
  ['', [all, first, second, third]],
  ['ALL', [all]],
  ['SAV', [first]],
  ['0x', [first, second]],
  ['nobody', []],
])('the search for "%s"', (searchString, found) => {
  expect(searchAccounts([all, first, second, third], searchString)).toEqual(found);
});
