import type { WalletAccount } from '@/base/records/accounts';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import { getSessionHost, getWCAccountList, searchFunc } from './sessions';

const SUBSTRATE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const accounts = [
  { address: EVM, name: 'Ada' },
  { address: SUBSTRATE, name: 'Bo' },
] as WalletAccount[];

const session = (name: string, url: string) =>
  ({ topic: name, peer: { metadata: { name, url } }, namespaces: {} }) as WalletConnectSessionRecord;

test('an account counts once, however often and in whatever writing a session has it', () => {
  const namespaces = {
    polkadot: { accounts: [`polkadot:1:${SUBSTRATE}`, 'polkadot:2:15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'] },
    eip155: { accounts: [`eip155:1:${EVM.toLowerCase()}`, `eip155:1:0x${'12'.repeat(20)}`] },
  };
  expect(getWCAccountList(accounts, namespaces)).toEqual([
    { address: SUBSTRATE, name: 'Bo' },
    { address: EVM, name: 'Ada' },
  ]);
});

test('connections are found by parts of their names and hosts', () => {
  const club = session('Lamp club', 'https://club.example:8080/in');
  const odd = session('Odd', 'odd://Place');
  expect([club, odd].map(getSessionHost)).toEqual(['club.example:8080', 'odd://Place']);
  expect(searchFunc([club, odd], 'LAMP')).toEqual([club]);
  expect(searchFunc([club, odd], 'place')).toEqual([odd]);
  expect(searchFunc([club, odd], 'd')).toEqual([odd]);
});
