import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo } from '@/chain-registry/types';
import type { SessionProposal } from '@/core/messages/records/walletConnect';
import {
  findMissingTypes,
  isComplete,
  isProposalExpired,
  isUnsupported,
  listNamespaces,
  toggleAddress,
} from './proposalRules';

const SUBSTRATE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const BITCOIN = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const [evm, substrate, bitcoin, all] = [EVM, SUBSTRATE, BITCOIN, 'ALL'].map((address) => ({ address }));
const chains = {
  ethereum: { slug: 'ethereum', evmInfo: { evmChainId: 1 } },
  polkadot: { slug: 'polkadot', substrateInfo: { genesisHash: `0x${'91'.repeat(32)}` } },
} as unknown as Record<string, ChainInfo>;

const asked = (...names: string[]) =>
  Object.fromEntries(
    names.map((name) => [name.split(':')[0], { chains: name.split(' '), methods: [], events: [] }] as const),
  );
const ETH = 'eip155:1';
const DOT = `polkadot:${'91'.repeat(16)}`;
const params = (required: string[], optional: string[] = []) =>
  ({ requiredNamespaces: asked(...required), optionalNamespaces: asked(...optional) }) as SessionProposal['params'];

test.each([
  // required, optional, accounts; missing kinds, whether one account of each kind will do
  ['an optional kind without an account blocks nothing', [], [ETH, DOT], [evm], [], true],
  ['without any account all kinds are missing', [], [ETH, DOT], [all], ['evm', 'substrate'], false],
  ['a Bitcoin account fits nothing', [], [DOT], [all, bitcoin], ['substrate'], false],
  ['a required kind is missing', [DOT], [ETH], [evm], ['substrate'], true],
  ['an unknown optional network asks for no account', [], ['eip155:424242'], [substrate], [], false],
  ['nothing is asked for', [], [], [evm, substrate], [], false],
] as const)('%s', (_, required, optional, accounts, missing, canBeComplete) => {
  const proposal = params([...required], [...optional]);
  const namespaces = listNamespaces(proposal, chains, accounts as unknown as WalletAccount[]);
  expect(findMissingTypes(proposal, namespaces)).toEqual(missing);
  expect(isComplete(namespaces, () => ['one'])).toBe(canBeComplete);
  expect(isComplete(namespaces, () => [])).toBe(false);
});

test('each network is listed once, the required ones first; unknown ones count only when they are required', () => {
  const proposal = params([ETH], [DOT, `${ETH} eip155:424242`, 'solana:1']);
  const namespaces = listNamespaces(proposal, chains, []);
  expect(namespaces.map(({ networks }) => networks.map(({ slug }) => slug))).toEqual([
    ['ethereum', 'eip155:424242'],
    ['polkadot'],
  ]);
  expect(isUnsupported(proposal, chains)).toBe(false);
  expect(isUnsupported(params(['eip155:424242']), chains)).toBe(true);
});

test('accounts are ticked one by one, in any of their writings, or all together', () => {
  const available = [evm, substrate] as WalletAccount[];
  const one = toggleAddress([], '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5', available);
  expect(one).toEqual([SUBSTRATE]);
  expect(toggleAddress(one, SUBSTRATE, available)).toEqual([]);
  const both = toggleAddress(one, 'ALL', available);
  expect(both).toEqual([EVM, SUBSTRATE]);
  expect(toggleAddress(both, 'ALL', available)).toEqual([]);
});

test.each([
  [1_000_000_000_000, 1_000_000_000_000_000, true],
  [1_000_000_000_001, 1_000_000_000_000, false],
  [2, 2000, true],
  [undefined, 2000, false],
])('a proposal until %s is over at %s ms: %s', (expiry, now, isOver) => {
  expect(isProposalExpired({ expiry }, now)).toBe(isOver);
});
