/*
 * Runs the rules for chains and tokens, the checks of new endpoints and the storage of changes
 * against the real built-in lists. Nothing touches a network: links, clients and storage are small
 * objects in memory. Rules take maps and return new ones, so all tests can start from the same
 * listed maps. Where a restart matters, a second createNetworks is given the same records as the
 * first.
 */
import { encodeAbiParameters, toFunctionSelector, toHex } from 'viem';
import type { ChainInfo } from '@/chain-registry/types';
import type { Connections, Links } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import { createState } from '../state/observable';
import type { Records } from '../storage/records';
import { withChangedChain, withNewChain, withoutChain, withSwitch } from './chainRules';
import { learnLeastBalances } from './learnLeastBalances';
import { readAssetLogos } from './logos';
import type { NetworkMaps } from './networkMaps';
import { createNetworks } from './networks';
import { readChainList, readReferences } from './refreshList';
import { withoutToken, withToken, withTokenSetting } from './tokenRules';
import { findNetworkError, findProviderError } from './validateChain';
import { validateToken } from './validateToken';

/** Storage that outlives the engine. */
function createRecords() {
  // Handed out beside the records, so that a test can measure the stored text or spoil it.
  const content = new Map<string, string>();
  // There is no await inside, so the writes are in content before the call returns, and a test may
  // look at them at once.
  const commit = async (changes: Readonly<Record<string, string | null>>) => {
    for (const [key, text] of Object.entries(changes)) content.set(key, text ?? '');
  };
  // The cast hides that there are just two methods; a missing key reads as null, as on a first
  // start.
  return { content, records: { get: (key: string) => content.get(key) ?? null, commit } as Records };
}

/**
 * Each call gets empty storage, which gives the maps of a user who has changed nothing.
 */
const start = () => createNetworks(createRecords().records);
/**
 * Shared by the tests and compared by identity in some, so it must not be changed in place.
 * Compare whole maps with this one and not with another start: listedMaps picks endpoints at
 * random, so currentProvider may differ.
 */
const listed = start().maps.get();

/**
 * The current provider has to be a key of providers. The name holds spaces, angle brackets and a
 * hyphen on purpose, to show what becomes of them in the slug.
 */
const edit = {
  slug: '',
  currentProvider: 'custom-provider-0',
  providers: { 'custom-provider-0': 'https://rpc.example' },
  symbol: 'NEW',
  name: 'My <new> net-work',
  chainType: 'EVM' as const,
};
/**
 * The chain id must be one that the lists don't have, or the network would count as known.
 */
const spec = {
  genesisHash: '',
  decimals: 18,
  addressPrefix: 0,
  paraId: 0,
  evmChainId: 987654,
  existentialDeposit: '0',
};
/**
 * What lies between two words of the name ends up as one underscore. A hyphen can't stay, since it
 * separates the parts of a token's slug.
 */
const CHAIN = 'custom-My_new_net_work';
/**
 * The prefix stands here twice: once for the token, and once within the slug of its chain.
 */
const NATIVE = `custom-${CHAIN}-NATIVE-NEW`;

const SEPOLIA = 'sepolia_ethereum';
/**
 * Origin chain, decimals and the rest come from Sepolia's own coin; the fields below turn the copy
 * into a contract. Its address has mixed letter case, which the test of duplicates needs.
 */
const token = {
  ...listed.assetRegistry[`${SEPOLIA}-NATIVE-ETH`]!,
  slug: '',
  symbol: 'TKN',
  assetType: 'ERC20' as const,
  metadata: { contractAddress: '0xF39Fd6e51aad88F6F4ce6aB8827279cffFb92266' },
};
const TOKEN = `custom-${SEPOLIA}-ERC20-TKN-${token.metadata.contractAddress}`;

/**
 * The hyphen after the chain keeps halvern from matching the tokens of halvernDevelopment. Tokens
 * that the user added start with custom- and are not found this way.
 */
const visibleOf = ({ assetSettingMap }: NetworkMaps, chain: string) =>
  Object.keys(assetSettingMap).filter((slug) => slug.startsWith(`${chain}-`) && assetSettingMap[slug]?.visible);

test('at first the product shows its own chains and tokens', () => {
  const active = Object.values(listed.chainStateMap).filter((state) => state.active);
  expect(active.map(({ slug }) => slug).toSorted()).toEqual(
    ['bitcoin', 'btc_test', 'ethereum', 'halvernDevelopment', 'kusama', 'polkadot', SEPOLIA, 'vara_network'].toSorted(),
  );
  // The third part of a slug is the symbol: ethereum-NATIVE-ETH gives ETH. Unlike the chains
  // above, the order counts here.
  expect(visibleOf(listed, 'ethereum').map((slug) => slug.split('-')[2])).toEqual(['ORVAerc20', 'ETH', 'USDC', 'USDT']);
  expect(visibleOf(listed, 'halvernDevelopment')).toHaveLength(6);
});

test('switching a chain on shows its tokens when it is asked to', () => {
  // With the last argument false the chain goes on, but its tokens stay hidden.
  expect(visibleOf(withSwitch(listed, 'acala', true, false)!, 'acala')).toEqual([]);
  const on = withSwitch(listed, 'acala', true, true)!;
  expect(visibleOf(on, 'acala')).toEqual(['acala-NATIVE-ACA']);
  expect(on.chainStateMap['acala']?.active).toBe(true);
  // Every plain object inherits a constructor, so a lookup that didn't ask for own keys would find
  // a chain here.
  expect(withSwitch(listed, 'constructor', true)).toBeNull();
});

test('a network of the user: added once, switched on, removed with its tokens', () => {
  const added = withNewChain(listed, edit, spec)!;
  expect(added.chainStateMap[CHAIN]).toEqual({ slug: CHAIN, active: true, currentProvider: 'custom-provider-0' });
  expect(added.assetRegistry[NATIVE]).toMatchObject({ symbol: 'NEW', decimals: 18, originChain: CHAIN });
  // The same network a second time is refused with null, not silently replaced.
  expect(withNewChain(added, edit, spec)).toBeNull();
  // Refused because no endpoint is stored under the key "other".
  expect(withNewChain(listed, { ...edit, currentProvider: 'other' }, spec)).toBeNull();
  // The native coin can't go alone; it leaves together with its chain.
  expect(withoutToken(added, NATIVE)).toBeNull();
  expect(withoutChain(added, CHAIN)).toBeNull(); // it is on
  // Acala is off already, so being off is not enough: a listed chain can't be removed.
  expect(withoutChain(listed, 'acala')).toBeNull();
  // Equality with the listed maps proves that the state, the coin and its setting went too, not
  // just the chain.
  expect(withoutChain(withSwitch(added, CHAIN, false)!, CHAIN)).toEqual(listed);
});

test('what is not sent of a chain stays, an empty text clears', () => {
  const providers = { Own: 'wss://own.example' };
  // The name is not sent and stays Polkadot, while the empty crowdloanUrl is sent and becomes
  // null.
  const changed = withChangedChain(listed, { slug: 'polkadot', currentProvider: 'Own', providers, crowdloanUrl: '' })!;
  const { substrateInfo } = listed.chainInfoMap['polkadot']!;
  expect(changed.chainInfoMap['polkadot']).toMatchObject({
    name: 'Polkadot',
    providers,
    substrateInfo: { ...substrateInfo, crowdloanUrl: null },
  });
  expect(withChangedChain(listed, { slug: 'polkadot', currentProvider: 'None', providers })).toBeNull();

  const blockExplorer = 'https://blocks.example';
  // A Bitcoin chain keeps its explorer in bitcoinInfo, and the edit must not drop bitcoinNetwork
  // beside it.
  const bitcoin = withChangedChain(listed, { slug: 'btc_test', currentProvider: 'Own', providers, blockExplorer })!;
  expect(bitcoin.chainInfoMap['btc_test']?.bitcoinInfo).toEqual({ bitcoinNetwork: 'testnet', blockExplorer });
});

test('a contract is stored once, whatever the letter case of its address', () => {
  const added = withToken(listed, token)!;
  expect(added.assetSettingMap[TOKEN]).toEqual({ visible: true });
  const again = { ...token, metadata: { contractAddress: token.metadata.contractAddress.toLowerCase() } };
  // The very same maps come back, not null: adding a known contract again is no refusal, it merely
  // changes nothing.
  expect(withToken(added, again)).toBe(added);
  expect(withoutToken(added, TOKEN)).toEqual(listed);
  expect(withoutToken(listed, `${SEPOLIA}-NATIVE-ETH`)).toBeNull();
  expect(withToken(listed, { ...token, originChain: 'nowhere' })).toBeNull();
});

test('a contract that takes the symbol of a known token does not get its logo', () => {
  const imitation = { ...token, symbol: 'USDC' };
  const { assetRegistry } = withToken(listed, imitation)!;
  // With no groups given, the group rows find no symbol and drop out, which leaves the logos of
  // tokens alone.
  const known = Object.keys(readAssetLogos(listed.assetRegistry, {}));
  expect(known).toContain(`${SEPOLIA}-native-eth`);
  // Were the symbol enough, the imitation's slug would be one key more.
  expect(Object.keys(readAssetLogos(assetRegistry, {}))).toEqual(known);
});

test.each([
  [18, false],
  [1_000_000_000, true],
])('a contract with %i decimals is refused: %s', async (decimals, contractError) => {
  const client: object = {
    // The call data of decimals() is its bare selector, as it takes no arguments, so equality
    // finds it. Other calls are answered with the text "Token".
    request: async ({ params: [{ data }] }: { params: [{ data: string }] }) =>
      data === toFunctionSelector('decimals()')
        ? toHex(decimals, { size: 32 })
        : encodeAbiParameters([{ type: 'string' }], ['Token']),
  };
  const link = { kind: 'evm', client } as ChainLink;
  const connections = { use: async () => link } as Partial<Connections> as Connections;
  const contractAddress = token.metadata.contractAddress.toLowerCase();
  const request = { originChain: SEPOLIA, type: 'ERC20' as const, contractAddress };
  expect(await validateToken(listed, connections, request)).toMatchObject({ contractError });
});

test('settings of tokens', () => {
  const assetSetting = { visible: true };
  // One request sets two rows: the token that it names and, through autoEnableNativeToken, the
  // chain's own coin.
  const both = withTokenSetting(listed, { tokenSlug: 'acala-LOCAL-DOT', assetSetting, autoEnableNativeToken: true })!;
  expect(visibleOf(both, 'acala')).toEqual(['acala-LOCAL-DOT', 'acala-NATIVE-ACA']);
  expect(withTokenSetting(listed, { tokenSlug: 'bitcoin-NATIVE-', assetSetting })).toBeNull();
  expect(withTokenSetting(listed, { assetSetting })).toBe(listed); // a link that names only a chain
});

test("the user's changes outlive a restart and a newer list, and nothing else is stored", async () => {
  const { records, content } = createRecords();
  const networks = createNetworks(records);
  const watcher = jest.fn();
  networks.maps.watch(watcher);
  const own = { ...listed.chainInfoMap['polkadot']!.providers, 'custom-provider-0': 'wss://own.example' };
  expect(await networks.change(withSwitch(networks.maps.get(), 'acala', true))).toBe(true);
  const changed = { slug: 'polkadot', currentProvider: 'custom-provider-0', providers: own };
  expect(await networks.change(withChangedChain(networks.maps.get(), changed))).toBe(true);
  expect(await networks.change(withToken(networks.maps.get(), token))).toBe(true);
  expect(await networks.change(null)).toBe(false);
  // Three changes were accepted, so three pushes: neither the refused null nor the start of
  // watching counts as one.
  expect(watcher).toHaveBeenCalledTimes(3);
  // The bound checks that the changed records are stored rather than the full lists.
  expect(content.get('networks')?.length).toBeLessThan(3000);

  const next = createNetworks(records);
  // The newer list has another name and drops all former endpoints. Of this the endpoints are
  // taken over and the name is not; the user's own endpoint stays beside the new one and remains
  // the chosen one.
  const latest = { ...listed.chainInfoMap['polkadot']!, name: 'Other', providers: { New: 'wss://new.example' } };
  next.refresh([latest, { ...latest, slug: 'unheard_of' }]);
  const { chainInfoMap, chainStateMap, assetRegistry } = next.maps.get();
  expect(chainInfoMap['polkadot']).toMatchObject({
    name: 'Polkadot',
    providers: { New: 'wss://new.example', 'custom-provider-0': 'wss://own.example' },
  });
  // A refresh updates chains that the maps already have and adds none.
  expect(chainInfoMap).not.toHaveProperty('unheard_of');
  expect(chainStateMap['polkadot']?.currentProvider).toBe('custom-provider-0');
  expect(chainStateMap['acala']?.active).toBe(true);
  expect(assetRegistry).toHaveProperty([TOKEN]);

  const before = next.maps.get();
  next.refresh([latest]);
  expect(next.maps.get()).toBe(before); // nothing new: no push
});

test('a chain that is listed without its least balance reports it once, and the next start knows it', async () => {
  const { records } = createRecords();
  const networks = createNetworks(records);
  const links = createState<Links>(new Map());
  const api = jest.fn(async () => ({ consts: { balances: { existentialDeposit: 10n ** 12n } } }));
  const link = { kind: 'substrate', api } as unknown as ChainLink;
  learnLeastBalances(networks, { links });
  // Polkadot's least balance is listed, so the first round asks nothing. The second round asks
  // vara_network, and the third brings the same link again, which must not be asked twice.
  for (const slugs of [['polkadot'], ['polkadot', 'vara_network'], ['vara_network']]) {
    links.set(new Map(slugs.map((slug) => [slug, link])));
    // Lets the promises of the answer settle before the next set of links arrives.
    await new Promise(setImmediate);
  }
  expect(api).toHaveBeenCalledTimes(1);
  // The second maps come from a fresh start on the same records, so the learned value must have
  // been stored. 10n ** 12n arrives as decimal text, both on the chain and as the coin's
  // minAmount.
  for (const { chainInfoMap, assetRegistry } of [networks.maps.get(), createNetworks(records).maps.get()]) {
    expect(chainInfoMap['vara_network']?.substrateInfo?.existentialDeposit).toBe('1000000000000');
    expect(assetRegistry['vara_network-NATIVE-VARA']?.minAmount).toBe('1000000000000');
  }
});

test('a fetched list is used as far as it is sound', () => {
  const row = listed.chainInfoMap['polkadot']!;
  // Only the first row is whole: b has a number for an endpoint, c an unknown status, and d and e
  // are no records. One bad row doesn't spoil the others.
  const list = { a: row, b: { ...row, providers: { A: 7 } }, c: { ...row, chainStatus: 'GONE' }, d: null, e: 'text' };
  expect(readChainList(list)).toEqual([row]);
  expect([readChainList('<html>'), readChainList(null)]).toEqual([[], []]);
});

test('a fetched way to another chain brings the same token, or the user would read one and send the other', () => {
  const networks = createNetworks(createRecords().records);
  const before = networks.references.get();
  const way = { srcAsset: 'phala-LOCAL-PINK', srcChain: 'phala', path: 'XCM' };
  const same = { ...way, destAsset: 'astar-LOCAL-PINK', destChain: 'astar' };
  const other = { ...way, destAsset: 'polkadot-NATIVE-DOT', destChain: 'polkadot' };
  const unknown = { ...way, destAsset: 'phala-LOCAL-NONE', destChain: 'phala' };
  const [srcAsset, destAsset] = ['halvern-NATIVE-HAL', 'halvernDevelopment-NATIVE-HAL'];
  const ungrouped = { srcAsset, srcChain: 'halvern', destAsset, destChain: 'halvernDevelopment', path: 'XCM' };
  // Two of the four ways are kept: PINK to PINK, and HAL to HAL. PINK to DOT would change the
  // token, and the third leads to a token that the registry lacks.
  networks.addReferences(readReferences({ same, other, unknown, ungrouped }));
  const added = Object.entries(networks.references.get()).filter(([key]) => !Object.hasOwn(before, key));
  expect(added.map(([, row]) => row)).toEqual([same, ungrouped]);
});

describe('a new endpoint', () => {
  const [known = ''] = Object.values(listed.chainInfoMap['polkadot']!.providers);
  // A slash at the end doesn't make an endpoint new. Without a chain, an endpoint known anywhere
  // is refused; with one, just that chain's endpoints count, so Polkadot's passes for Kusama.
  test.each([
    ['ftp://node.example', undefined, 'invalidProvider'],
    ['https://', undefined, 'invalidProvider'],
    [`${known}/`, undefined, 'existedProvider'],
    [known, 'polkadot', 'existedProvider'],
    [known, 'kusama', null],
    ['wss://node.example', undefined, null],
  ])('%s for %s: %s', (provider, existedChainSlug, error) => {
    expect(findProviderError(listed, { provider, existedChainSlug })).toBe(error);
  });

  const constants = { name: 'Net', symbol: 'NET', decimals: 18, evmChainId: 5555 };
  const bitcoin = { name: 'Bitcoin', symbol: 'BTC', decimals: 8, bitcoinNetwork: 'testnet' };
  const { genesisHash } = listed.chainInfoMap['polkadot']!.substrateInfo!;
  // Without a slug the network found must be new; with one it must be the very network that the
  // endpoint is for. Bitcoin has no chain id here and is told apart by bitcoinNetwork. NaN is of
  // type number too, so a check of the type alone would let it through.
  test.each([
    ['another network', constants, undefined, null],
    ['a known EVM network', { ...constants, evmChainId: 1 }, undefined, 'existedChain'],
    ['a known Substrate network', { ...constants, evmChainId: undefined, genesisHash }, undefined, 'existedChain'],
    ['the network that it is for', { ...constants, evmChainId: 1 }, 'ethereum', null],
    ['another one than it is for', constants, 'ethereum', 'providerNotSameChain'],
    ["the user's own Bitcoin server", bitcoin, 'btc_test', null],
    ['the other Bitcoin network', bitcoin, 'bitcoin', 'providerNotSameChain'],
    ['an EVM network in place of Bitcoin', constants, 'btc_test', 'providerNotSameChain'],
    ['Bitcoin, which the wallet knows', bitcoin, undefined, 'existedChain'],
    ['markup', { ...constants, name: '<img src=x>' }, undefined, 'injectScriptDetected'],
    ['no decimals', { ...constants, decimals: Number.NaN }, undefined, 'invalidInfoType'],
    ['absurd decimals', { ...constants, decimals: 1e9 }, undefined, 'invalidInfoType'],
  ])('that leads to %s', (_, found, existedChainSlug, error) => {
    expect(findNetworkError(listed, found, existedChainSlug)).toBe(error);
  });
});

test('what sites could add once, endless names and false decimals, is gone with the next start', async () => {
  const { content, records } = createRecords();
  const networks = createNetworks(records);
  await networks.change(withNewChain(networks.maps.get(), { ...edit, name: 'x'.repeat(100_000) }, spec));
  // Another name and chain id make this a second network, whose sole oddity is its 22 decimals.
  await networks.change(withNewChain(networks.maps.get(), edit, { ...spec, evmChainId: 987655, decimals: 22 }));
  await networks.change(withToken(networks.maps.get(), { ...token, name: 'x'.repeat(100_000) }));
  await networks.change(withToken(networks.maps.get(), { ...token, symbol: 'SHORT', originChain: 'ethereum' }));
  const { assetRegistry, chainInfoMap } = createNetworks(records).maps.get();
  expect(Object.keys(chainInfoMap)).toEqual(Object.keys(listed.chainInfoMap));
  // One token more than listed: SHORT, the sound one. The coins of both dropped networks are gone
  // with them.
  expect(Object.keys(assetRegistry)).toHaveLength(Object.keys(listed.assetRegistry).length + 1);
  // Looks at the text after the restart: a single name of 100,000 letters left in storage would
  // break the bound.
  expect(content.get('networks')!.length).toBeLessThan(10_000);
});

test('a wrong record in storage does not keep the wallet from starting', () => {
  const { records, content } = createRecords();
  // JSON cut off in the middle, so parsing it throws; the start must then fall back on the listed
  // chains.
  content.set('networks', '{"chainInfoMap":');
  const chains: Record<string, ChainInfo> = createNetworks(records).maps.get().chainInfoMap;
  expect(Object.keys(chains)).toEqual(Object.keys(listed.chainInfoMap));
});
