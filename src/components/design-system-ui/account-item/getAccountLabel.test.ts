/*
 * Makes one label call for each row of a table and compares the resulting texts.
 */
import { getAccountLabel } from './getAccountLabel';

const own = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const stranger = '5FLSigC9HGRKVhB9FiEo4Y3koPsNmBmLJbpXg2mp1hXcS59Y';
const watched = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

// The wallet's own account loses its given name to a fixed one, while the external and the unknown
// account keep theirs. The leading 0x counts towards the four characters shown.
test.each([
  [{ address: 'ALL', accountName: 'x' }, { name: 'Everybody' }],
  [
    { address: own, accountName: 'Alice' },
    { name: 'Orvantic Account', address: '5Grw…utQY' },
  ],
  [
    { address: stranger, accountName: 'Charlie' },
    { name: 'Charlie', address: '5FLS…S59Y' },
  ],
  [
    { address: watched, accountName: 'Cold' },
    { name: 'Cold', address: '5FHn…94ty' },
  ],
  [
    { address: evm, accountName: 'Savings' },
    { name: 'Savings', address: '0xf3…2266' },
  ],
  [{ address: evm }, { name: '0xf3…2266', address: '0xf3…2266' }],
  [
    { address: evm, fallbackName: false },
    { name: '0xf3…2266', address: undefined },
  ],
])('the row of %p says %p', (account, label) => {
  const options = { fallbackName: true, preLength: 4, sufLength: 4, allAccountsText: 'Everybody' };
  const accounts = [{ address: own }, { address: watched, isExternal: true }];
  // The case is spread last, so that its fallbackName false replaces the default true. An
  // undefined address equals an absent one under toEqual.
  expect(getAccountLabel({ ...options, accounts, ...account })).toEqual(label);
});
