/*
 * Checks which typed texts find an account or a token. Each case searches a list of one item and
 * expects that list back, or an empty one.
 */
import type { ChainInfo } from '@/chain-registry/types';
import { accountKind, createTokenKind } from './itemKinds';

const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

// The text "undefined" must not find an account without a name: `join` writes a missing name as
// nothing.
test.each([
  [{ name: 'Savings', address }, 'VIN', true],
  [{ name: 'Savings', address }, 'f39f', true],
  [{ name: 'Savings', address }, 'holiday', false],
  [{ address }, 'f39f', true],
  [{ address }, 'savings', false],
  [{ address }, 'undefined', false],
  [{ address }, '', true],
])('account %j, text "%s": %s', (account, text, isFound) => {
  expect(accountKind.search([account], text)).toEqual(isFound ? [account] : []);
});

test.each([
  ['kusama', 'ksm', true],
  ['kusama', 'sama', true],
  ['kusama', 'coin', false],
  ['gone', '', true],
  ['gone', 'sama', false],
  ['constructor', 'object', false],
])('token KSM of the chain "%s", text "%s": %s', (originChain, text, isFound) => {
  const token = { slug: 'kusama-NATIVE-KSM', symbol: 'KSM', name: 'A coin', originChain };
  // A plain object inherits `constructor`, whose name is "Object". The chain is looked up among
  // the map's own keys, so "object" finds nothing.
  const { search } = createTokenKind({ kusama: { name: 'Kusama' } as ChainInfo });
  expect(search([token], text)).toEqual(isFound ? [token] : []);
});
