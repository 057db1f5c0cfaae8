/*
 * Checks which tokens an account may send, which accounts may send a token, where a token can go,
 * and how a known recipient narrows both tokens and destinations. The cases share one set of
 * tables with chains, assets and accounts of several kinds. Expected lists fix the order as well,
 * which follows the order of the tables.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { AssetRefMap, AssetRegistry, ChainAsset, ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import {
  filterAccountFunc,
  getTokenAvailableDestinations,
  getTokenAvailableDestinationsForViewStep2,
  getTokenItems,
  getTokenItemsForViewStep2,
} from './sendLists';

/**
 * An empty hash leaves `substrateInfo` null. So `ethereum` has EVM info only, `bitcoin` has
 * neither, and `moonbeam` has both, yet the cases below expect its token for EVM accounts only.
 */
const chain = (slug: string, genesisHash = '', evmInfo: object | null = null) =>
  ({ slug, name: slug.toUpperCase(), evmInfo, substrateInfo: genesisHash ? { genesisHash } : null }) as ChainInfo;
const chainInfoMap: ChainInfoMap = {
  polkadot: chain('polkadot', '0x91b1'),
  kusama: chain('kusama', '0xb0a8'),
  moonbeam: chain('moonbeam', '0xfe58', {}),
  ethereum: chain('ethereum', '', {}),
  bitcoin: chain('bitcoin'),
};
const asset = (slug: string, multiChainAsset: string | null = null) => {
  // The slug supplies the other fields: `polkadot-NATIVE-DOT` gives the chain `polkadot`, the type
  // `NATIVE` and the symbol `DOT`, which serves as the name too.
  const [originChain, assetType, symbol] = slug.split('-');
  return [slug, { slug, originChain, assetType, symbol, name: symbol, multiChainAsset } as ChainAsset];
};
const assets: AssetRegistry = Object.fromEntries([
  asset('polkadot-NATIVE-DOT', 'DOT'),
  asset('moonbeam-LOCAL-xcDOT', 'DOT'),
  asset('kusama-NATIVE-KSM'),
  asset('ethereum-NATIVE-ETH'),
  asset('ethereum-ERC721-Apes'),
  asset('bitcoin-NATIVE-BTC'),
]);
const tables = { chainInfoMap, assets, multiChainAssetMap: { DOT: { slug: 'DOT' } as never } };

const evm: WalletAccount = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' };
const substrate: WalletAccount = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY' };
const bitcoin: WalletAccount = { address: 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4' };
/**
 * The first hash is that of `kusama` and the second belongs to no chain in the table, so KSM is
 * all that this account can send here.
 */
const ledger: WalletAccount = {
  address: '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty',
  isHardware: true,
  availableGenesisHashes: ['0xb0a8', '0x0000'],
};
const accounts: WalletAccount[] = [{ address: 'ALL' }, evm, substrate, bitcoin, ledger];
const [DOT, xcDOT, KSM, ETH, BTC] = [
  'polkadot-NATIVE-DOT',
  'moonbeam-LOCAL-xcDOT',
  'kusama-NATIVE-KSM',
  'ethereum-NATIVE-ETH',
  'bitcoin-NATIVE-BTC',
];

// The third column is a token or a token group. `DOT` names a group with a token on `polkadot` and
// one on `moonbeam`, of which the Substrate account can send only the first.
test.each<[string, WalletAccount, string | undefined, string[]]>([
  ['an EVM account', evm, undefined, [xcDOT, ETH]],
  ['a Substrate account', substrate, undefined, [DOT, KSM]],
  ['a Bitcoin account', bitcoin, undefined, [BTC]],
  ['a hardware account', ledger, undefined, [KSM]],
  ['an account of a token group', substrate, 'DOT', [DOT]],
  ['an account that can hold the token', evm, ETH, [ETH]],
  ['one that can’t', substrate, ETH, []],
  ['an unknown token', substrate, 'nothing', []],
  ['the entry for all accounts', { address: 'ALL' }, undefined, []],
  ['nobody', { address: '' }, undefined, []],
])('%s sends', (_, { address }, slug, slugs) => {
  expect(getTokenItems(address, accounts, tables, slug).map((token) => token.slug)).toEqual(slugs);
});

test.each<[string | undefined, WalletAccount[]]>([
  [undefined, [evm, substrate, bitcoin, ledger]],
  ['DOT', [evm, substrate]],
  [KSM, [substrate, ledger]],
  ['nothing', []],
])('the senders of %p', (slug, senders) => {
  // Has the address of an account that passes, so its absence from the results can only be due to
  // `isReadOnly`.
  const watched = { ...substrate, isReadOnly: true };
  expect([...accounts, watched].filter(filterAccountFunc(tables, slug))).toEqual(senders);
});

/**
 * The key joins both ends with three underscores, as in `polkadot-NATIVE-DOT___moonbeam`.
 */
const reference = (srcAsset: string, destChain: string, path: string) => [
  `${srcAsset}___${destChain}`,
  { srcAsset, destChain, path },
];
const routes = Object.fromEntries([
  reference(DOT, 'moonbeam', 'XCM'),
  reference(ETH, 'polkadot', 'SWAP'),
]) as AssetRefMap;
const destinationsOf = (slug: string) => getTokenAvailableDestinations(slug, routes, chainInfoMap);

test('a token goes to its own chain and along its routes; a swap is none', () => {
  expect(destinationsOf(DOT)).toEqual([
    { slug: 'polkadot', name: 'POLKADOT' },
    { slug: 'moonbeam', name: 'MOONBEAM' },
  ]);
  expect(destinationsOf(ETH)).toHaveLength(1);
  expect(destinationsOf('')).toEqual([]);
});

test('with a recipient, only what can reach them is left', () => {
  const tokens = getTokenItems(substrate.address, accounts, tables);
  const tokensTo = (to: string) =>
    getTokenItemsForViewStep2(tokens, routes, chainInfoMap, substrate.address, to).map(({ slug }) => slug);
  const chainsTo = (to: string) =>
    getTokenAvailableDestinationsForViewStep2(destinationsOf(DOT), chainInfoMap, substrate.address, to, 'polkadot').map(
      ({ slug }) => slug,
    );
  // An EVM recipient can get DOT over the route to `moonbeam`; KSM drops out, as it has no route
  // away from `kusama`.
  expect([tokensTo(evm.address), chainsTo(evm.address)]).toEqual([[DOT], ['moonbeam']]);
  // The functions get addresses and no accounts, so the hashes of the hardware account play no
  // part and its address counts like any other Substrate one.
  expect([tokensTo(ledger.address), chainsTo(ledger.address)]).toEqual([[DOT, KSM], ['polkadot']]);
  // Sender and recipient are the same here: that rules out the source chain, and `moonbeam` wants
  // an EVM address.
  expect(chainsTo(substrate.address)).toEqual([]);
});
