import type { WalletAccount } from '@/base/records/accounts';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';
import { completeSelection, getSelected, toggleAccount } from './siteAccounts';

const substrate = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const evm2 = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const accounts = [
  { address: 'ALL' },
  { address: substrate, type: 'sr25519' },
  { address: evm, type: 'ethereum' },
  { address: evm2, type: 'ethereum' },
  { address: 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', type: 'bitcoin' },
] as WalletAccount[];

test.each([
  ['substrate', [substrate]],
  ['evm', [evm, evm2]],
  ['both', [substrate, evm, evm2]],
  [undefined, [substrate, evm, evm2]],
] as const)('a site that asks for %s is offered no Bitcoin account', (type, expected) => {
  expect(filterAuthorizeAccounts(accounts, type).map(({ address }) => address)).toEqual(expected);
});

test('a site keeps the accounts of the kind that it does not ask for', () => {
  const offered = filterAuthorizeAccounts(accounts, 'evm');
  let selection = completeSelection({}, accounts, offered, [substrate]);
  expect(getSelected(selection)).toEqual([substrate]);

  selection = toggleAccount(selection, evm, offered);
  expect(selection['ALL']).toBe(false);
  selection = toggleAccount(selection, evm2, offered);
  expect(selection['ALL']).toBe(true);
  expect(getSelected(selection)).toEqual([substrate, evm, evm2]);
  expect(getSelected(toggleAccount(selection, 'ALL', offered))).toEqual([substrate]);
});
