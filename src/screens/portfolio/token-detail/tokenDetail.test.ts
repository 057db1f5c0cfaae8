/*
 * Checks which accounts getTokenHolders lists for a token and in what order, with one table of
 * cases run against a single fixed balance map.
 */
import type { BalanceItem, BalanceMap } from '@/core/messages/records/balances';
import { getTokenHolders } from './getTokenHolders';

const ETH = 'ethereum-NATIVE-ETH';
/**
 * Builds one entry of the balance map, ready and empty unless the overrides, spread last, say
 * otherwise.
 */
const holds = (address: string, item: Partial<BalanceItem> = {}): [string, Record<string, BalanceItem>] => [
  address,
  { [ETH]: { address, tokenSlug: ETH, state: 'ready', free: '0', locked: '0', ...item } },
];
const balances: BalanceMap = Object.fromEntries([
  holds('ALL', { free: '99' }),
  holds('empty'),
  holds('first', { free: '5' }),
  // Beyond what a floating-point number can tell apart.
  holds('rich', { free: '9007199254740993' }),
  holds('richer', { free: '9007199254740993', locked: '1' }),
  holds('locked', { locked: '5' }),
  holds('loading', { state: 'pending', free: '7' }),
  holds('cached', { state: 'cached', free: '7' }),
  ['other', {}],
]);

// The accounts first and locked both total 5, so their order shows that ties keep the order of the
// map. The name constructor is one that plain objects inherit, and it must not count as a holding.
test.each([
  ['all accounts', ETH, 'ALL', true, ['richer', 'rich', 'first', 'locked']],
  ['the current account', ETH, 'empty', false, ['empty']],
  ['a current account that is still loading', ETH, 'loading', false, []],
  ['no account', ETH, '', false, []],
  ['no token', undefined, 'ALL', true, []],
  ['a token that nobody has', 'constructor', 'ALL', true, []],
])('holders, for %s', (_, slug, address, isAllAccount, expected) => {
  expect(getTokenHolders(balances, slug, address, isAllAccount).map((item) => item.address)).toEqual(expected);
});
