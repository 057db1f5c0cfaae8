import type { WalletAccount } from '@/base/records/accounts';
import type { ChainAsset } from '@/chain-registry/types';
import { kvStore } from '@/core/kvStore';
import { setUserEmail, setUserHalvernAddress, updateAccountsContext } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { reportHalvernAccount } from '@/services/user/reportNewAccount';
import { sendMissingReports } from '@/services/user/userReports';
import { claimBothEnds } from './claimBothEnds';

const HALVERN = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const OTHER = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const DEVICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const BITCOIN = 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx';

const halvern: WalletAccount = { address: HALVERN, type: 'sr25519' };
const other: WalletAccount = { address: OTHER, type: 'sr25519' };
const evm: WalletAccount = { address: EVM, type: 'ethereum' };
const device: WalletAccount = { address: DEVICE, type: 'ethereum', isExternal: true };
const bitcoin: WalletAccount = { address: BITCOIN, type: 'bitcoin', bitcoinAddresses: ['mleg', BITCOIN, 'tb1p'] };

const token = (originChain: string, assetType: string, symbol: string) =>
  ({ slug: symbol, originChain, assetType, symbol }) as ChainAsset;
const HETH = token('halvernDevelopment', 'LOCAL', 'HETH');
const HBTC = token('halvernDevelopment', 'LOCAL', 'HBTC');
const ETH = token('sepolia_ethereum', 'NATIVE', 'ETH');
const TBTC = token('btc_test', 'NATIVE', 'tBTC');

let isAway = false;
const sent: string[] = [];
beforeEach(() => {
  isAway = false;
  sent.length = 0;
  kvStore.clearAll();
  dispatch(setUserEmail('a@b.c'));
  dispatch(setUserHalvernAddress(HALVERN));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method, body } = {}) => {
    if (method === 'PUT') sent.push(`${(url as string).split('/user/')[1]} ${body as string}`);
    if (isAway) throw new TypeError('Failed to fetch');
    return Response.json({ success: true });
  });
});
const own = (...accounts: WalletAccount[]) => dispatch(updateAccountsContext({ accounts, hierarchy: accounts }));
const claim = (asset: ChainAsset, sender: string) => claimBothEnds('a@b.c', asset, sender);

test.each([
  ['there is no Ethereum account', HETH, HALVERN, [halvern, bitcoin, device], 'Create an Ethereum account first'],
  ['there is no Bitcoin account', HBTC, HALVERN, [halvern, evm], 'Create a Bitcoin account first'],
  ['there is no account on Halvern', ETH, EVM, [evm], 'Create an Orvantic account first'],
  ['another account sends', HETH, OTHER, [halvern, other, evm], 'Only your account 5Grwva…GKutQY'],
] as [string, ChainAsset, string, WalletAccount[], string][])(
  'nothing leaves when %s',
  async (_, asset, sender, accounts, message) => {
    own(...accounts);
    await expect(claim(asset, sender)).rejects.toThrow(message);
    expect(sent).toEqual([]);
  },
);

test('all addresses of the sender are reported each time: another phone may have claimed them since', async () => {
  own(halvern, bitcoin);
  isAway = true;
  await expect(claim(TBTC, BITCOIN)).rejects.toThrow('Network error');
  isAway = false;
  for (const _ of [1, 2]) await claim(TBTC, BITCOIN);
  const report = `${HALVERN} {"bitcoinAddress":["mleg","${BITCOIN}","tb1p"]}`;
  expect(sent).toEqual([report, report, report]);
});

test('tokens go home to the newest address, which has to be one of the wallet’s own', async () => {
  own(halvern, evm, device);
  await claim(ETH, DEVICE);
  await claim(HETH, HALVERN);
  await claim(ETH, EVM);
  expect(sent).toEqual([DEVICE, EVM, EVM].map((address) => `${HALVERN} {"evmAddress":"${address.toLowerCase()}"}`));
});

test('a wallet that was filled before the sign-in has its Halvern account from now on', async () => {
  dispatch(setUserHalvernAddress(''));
  own(evm, halvern, other);
  await claim(HETH, OTHER);
  expect(store.getState().accountState.userHalvernAddress).toBe(OTHER);
});

test('a sender is reported again when the user had another Halvern account meanwhile', async () => {
  own(halvern, other, evm);
  await claim(ETH, EVM);
  reportHalvernAccount(OTHER);
  await claim(ETH, EVM);
  // The other account is deleted.
  own(halvern, evm);
  await claim(ETH, EVM);
  expect(sent.map((report) => report.split(' ')[0])).toEqual([HALVERN, OTHER, HALVERN]);
});

test('a lost report of a deleted account is not sent again: what is on its way home would go there', async () => {
  own(halvern, evm, device);
  isAway = true;
  await expect(claim(ETH, DEVICE)).rejects.toThrow('Network error');
  isAway = false;
  own(halvern, evm);
  await claim(HETH, HALVERN);
  sent.length = 0;
  sendMissingReports();
  for (let turn = 0; turn < 100; turn++) await new Promise((resolve) => setImmediate(resolve));
  expect(sent).toEqual([]);
});
