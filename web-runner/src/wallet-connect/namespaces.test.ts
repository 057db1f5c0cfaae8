import type { SessionProposal } from '@/core/messages/records/walletConnect';
import type { StoredAccount } from '../keyring/account';
import { accountOnChain, grantNamespaces, readNamespaces, withoutLostAccounts } from './namespaces';

const SUBSTRATE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const BITCOIN = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const DOT = `polkadot:${'91'.repeat(16)}`;

const account = (address: string, type: StoredAccount['type']) => ({ address, type }) as StoredAccount;
const evm = account(EVM, 'ethereum');
const substrate = account(SUBSTRATE, 'sr25519');
const bitcoin = account(BITCOIN, 'bitcoin');

const isKnown = (chain: string) => ['eip155:1', 'eip155:10', DOT].includes(chain);
const ethereum = (chains: string[], methods = ['personal_sign', 'eth_sign']) => ({
  eip155: { chains, methods, events: ['chainChanged'] },
});
const polkadot = { polkadot: { chains: [DOT], methods: ['polkadot_signMessage'], events: [] } };
const params = (requiredNamespaces: object, optionalNamespaces: object = {}) =>
  ({ requiredNamespaces, optionalNamespaces }) as SessionProposal['params'];

test('chains that are named by keys are found', () => {
  const methods = ['personal_sign'];
  expect(
    readNamespaces({
      'eip155:10': { methods, events: [] },
      eip155: { chains: ['eip155:1'], methods: null },
      solana: 1,
    }),
  ).toEqual({
    eip155: { chains: ['eip155:10', 'eip155:1'], methods, events: [] },
    solana: { methods: [], events: [] },
  });
});

test.each([
  [
    'what is required, to the letter',
    params(ethereum(['eip155:1'])),
    { eip155: { ...ethereum(['eip155:1']).eip155, accounts: [`eip155:1:${EVM}`] } },
  ],
  [
    'of the rest what the wallet does',
    params({}, { ...ethereum(['eip155:10', 'eip155:424242']), ...polkadot }),
    {
      eip155: { chains: ['eip155:10'], methods: ['personal_sign'], events: [], accounts: [`eip155:10:${EVM}`] },
      polkadot: { ...polkadot.polkadot, accounts: [`${DOT}:${SUBSTRATE}`] },
    },
  ],
])('a session gets %s', (_, asked, granted) => {
  expect(grantNamespaces(asked, [evm, substrate, bitcoin], isKnown)).toEqual(granted);
});

test.each([
  ['an unknown chain that is required', params(ethereum(['eip155:424242'])), [evm]],
  ['an unknown kind of chain that is required', params({ solana: { methods: [], events: [] } }, polkadot), [substrate]],
  ['no account of a required kind', params({ ...ethereum(['eip155:1']), ...polkadot }), [evm]],
  ['only a Bitcoin account', params({}, polkadot), [bitcoin]],
  ['nothing asked for', params({}), [evm]],
  [
    'more accounts than the records have room for',
    params(ethereum(['eip155:1'])),
    Array<StoredAccount>(2000).fill(evm),
  ],
])('there is no session with %s', (_, asked, accounts) => {
  expect(() => grantNamespaces(asked, accounts, isKnown)).toThrow(/account|chain/);
});

test('a session has its accounts on its own chains only, and loses those that the wallet forgets', () => {
  const namespaces = grantNamespaces(params(ethereum(['eip155:1']), polkadot), [evm, substrate], isKnown);
  const session = { topic: '', peer: { metadata: { name: '', url: '' } }, namespaces };
  const accounts = [evm, substrate];
  expect(accountOnChain(session, accounts, 'eip155:1', EVM.toLowerCase())).toBe(evm);
  expect(accountOnChain(session, accounts, DOT, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5')).toBe(substrate);
  for (const [chain, address] of [
    ['eip155:10', EVM],
    ['eip155:1', SUBSTRATE],
    ['constructor', EVM],
    ['eip155:1', undefined],
  ] as const)
    expect(() => accountOnChain(session, accounts, chain, address)).toThrow('not connected');
  expect(() => accountOnChain(session, [substrate], 'eip155:1', EVM)).toThrow('not connected');
  expect(Object.keys(withoutLostAccounts(namespaces, [substrate]))).toEqual(['polkadot']);
});
