/*
 * Checks the helpers behind the receive dialogs against one small registry of chains and tokens.
 * The first table runs sample addresses through the token groups and expects assets and addresses
 * for chains of their own kind alone. The later ones cover bound accounts, address forms, the
 * choice of accounts and explorer links.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainAsset, ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { getAddressPageLink } from './getAddressPageLink';
import { getReceiveAddress } from './getReceiveAddress';
import { getReceiveAssets } from './getReceiveAssets';
import { getReceivers } from './getReceivers';

const chain = (slug: string, parts: Partial<Record<'substrateInfo' | 'evmInfo', object>>) =>
  [slug, { slug, substrateInfo: null, evmInfo: null, ...parts } as ChainInfo] as const;
/**
 * Moonbeam has both parts, yet the tests count it among the chains of EVM addresses, in spite of
 * its genesis hash and prefix.
 */
const chains: ChainInfoMap = Object.fromEntries([
  chain('halvernDevelopment', { substrateInfo: { genesisHash: '0xha', addressPrefix: 42 } }),
  chain('polkadot', {
    substrateInfo: { genesisHash: '0xdot', addressPrefix: 0, blockExplorer: 'https://polkadot.subscan.io' },
  }),
  chain('ethereum', { evmInfo: { blockExplorer: 'https://etherscan.io/' } }),
  chain('moonbeam', {
    substrateInfo: { genesisHash: '0xglmr', addressPrefix: 1284, blockExplorer: 'https://moonbeam.subscan.io' },
    evmInfo: { blockExplorer: 'https://moonscan.io' },
  }),
  chain('bitcoin', {}),
  chain('btc_test', {}),
]);

/**
 * Chain and type are cut from the slug: 'ethereum-ERC721-APES' gives 'ethereum' and 'ERC721'. A
 * chain slug with a hyphen in it would be split in the wrong place.
 */
const asset = (slug: string, multiChainAsset: string | null = null) => {
  const [originChain, assetType] = slug.split('-');
  return [slug, { slug, originChain, assetType, multiChainAsset } as ChainAsset] as const;
};
const [HETH, DOT, ETH, GLMR, NFT, BTC, TEST_BTC] = [
  'halvernDevelopment-LOCAL-HETH',
  'polkadot-NATIVE-DOT',
  'ethereum-NATIVE-ETH',
  'moonbeam-NATIVE-GLMR',
  'ethereum-ERC721-APES',
  'bitcoin-NATIVE-BTC',
  'btc_test-NATIVE-tBTC',
];
const assets = Object.fromEntries([
  asset(HETH, 'ETH'),
  asset(DOT),
  asset(ETH, 'ETH'),
  asset(GLMR),
  asset(NFT),
  asset(BTC, 'BTC'),
  asset(TEST_BTC, 'BTC'),
]);

const substrate = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The same key as in `substrate`, written with prefix 0 instead of 42.
 */
const onPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const segwit = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const legacy = '1BvBMSEYstWetqTFn5Au4m4GFg7xJaNVN2';

/** What each kind of address may ever be shown for. */
const ownChains: Record<string, string[]> = {
  [substrate]: ['halvernDevelopment', 'polkadot'],
  [onPolkadot]: ['halvernDevelopment', 'polkadot'],
  [evm]: ['ethereum', 'moonbeam'],
  [segwit]: ['bitcoin', 'btc_test'],
  [legacy]: ['bitcoin', 'btc_test'],
};
/**
 * No group, two real ones, one that matches nothing, and then each token by its own slug.
 */
const groups = [undefined, 'ETH', 'BTC', 'none', ...Object.keys(assets)];

test.each(Object.entries(ownChains))('%s is offered and shown for chains of its own kind alone', (address, slugs) => {
  for (const group of groups) {
    // The NFT is left out when no group is given, as it is not fungible, but is wanted when its
    // own slug is asked for.
    const isWanted = ({ slug, multiChainAsset }: ChainAsset) =>
      group === undefined ? slug !== NFT : [slug, multiChainAsset].includes(group);
    expect(getReceiveAssets({ address }, assets, chains, group)).toEqual(
      Object.values(assets).filter((candidate) => slugs.includes(candidate.originChain) && isWanted(candidate)),
    );
  }
  // An empty address means "not on this chain", so the filter keeps the chains that show one. They
  // come in the order of `chains`, which the lists in ownChains must follow.
  const shownFor = Object.values(chains).filter((candidate) => getReceiveAddress(address, candidate));
  expect(shownFor.map(({ slug }) => slug)).toEqual(slugs);
});

test.each([
  ['0xdot', [DOT]],
  // Accounts of 20 bytes live there: a Substrate key has none.
  ['0xglmr', []],
])('an account bound to the chain %s is offered %j', (originGenesisHash, slugs) => {
  const offered = getReceiveAssets({ address: substrate, originGenesisHash }, assets, chains);
  expect(offered.map(({ slug }) => slug)).toEqual(slugs);
});

// There is no chain 'unknown', so the address comes back as it was, while 'ALL' fits no chain and
// gives ''.
test.each<[string | undefined, string, string]>([
  [substrate, 'polkadot', onPolkadot],
  [onPolkadot, 'halvernDevelopment', substrate],
  [evm, 'moonbeam', evm],
  [legacy, 'bitcoin', legacy],
  [substrate, 'unknown', substrate],
  ['ALL', 'ethereum', ''],
  [undefined, 'ethereum', ''],
])('%s on %s is written %s', (address, slug, expected) => {
  expect(getReceiveAddress(address, chains[slug])).toBe(expected);
});

// 'ETH' spans halvernDevelopment and ethereum, two kinds, so even the Bitcoin account stays. 'BTC'
// spans two chains of one kind and leaves segwit alone.
test.each([
  [undefined, [substrate, evm, segwit]],
  ['BTC', [segwit]],
  [ETH, [evm]],
  [HETH, [substrate]],
  ['ETH', [substrate, evm, segwit]],
])('the accounts offered for %s', (group, expected) => {
  const accounts: WalletAccount[] = ['ALL', substrate, evm, segwit].map((address) => ({ address }));
  expect(getReceivers(accounts, assets, chains, group).map(({ address }) => address)).toEqual(expected);
});

/**
 * Without an explorer the link depends on the slug: 'binance' leads to a page, 'custom' does not.
 */
const withExplorer = (blockExplorer: string | null, slug = 'custom') =>
  ({ slug, substrateInfo: null, evmInfo: { blockExplorer } }) as ChainInfo;

// Moonbeam has two explorers and the Substrate one wins; being Subscan, it takes 'account' in the
// path. The host subscan.io.example merely begins like Subscan and keeps 'address'.
test.each([
  [chains['ethereum'], `https://etherscan.io/address/${evm}`],
  [chains['moonbeam'], `https://moonbeam.subscan.io/account/${evm}`],
  [withExplorer('https://subscan.io.example'), `https://subscan.io.example/address/${evm}`],
  [withExplorer(null, 'binance'), `https://bscscan.com/address/${evm}`],
  [withExplorer(null), ''],
  [withExplorer('javascript:alert(1)'), ''],
  [withExplorer('quillet://home'), ''],
  [chains['polkadot'], ''],
  [chains['bitcoin'], ''],
  [undefined, ''],
])('the page of an address, %#', (chainInfo, link) => {
  expect(getAddressPageLink(evm, chainInfo)).toBe(link);
});
