/*
 * Tests the choice of assets and chains on one hand-made registry. The table runs getChainAssets
 * with different network modes and options and compares the slugs, order included. The last test
 * shows that the functions listing chains look at status and EVM part but not at the asset
 * whitelist.
 */
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import {
  type ChainAssetOptions,
  getAvailableChains,
  getChainAssets,
  getEvmChains,
  type RegistryRecords,
} from './chainAssets';
import { getContractSupportedChains } from './useGetContractSupportedChains';

/**
 * Returns a pair for Object.fromEntries. A chain has neither an EVM nor a Substrate part unless
 * the given parts replace the nulls.
 */
const chain = (slug: string, parts: Partial<Record<'evmInfo' | 'substrateInfo', object>>, chainStatus = 'ACTIVE') => [
  slug,
  { slug, chainStatus, evmInfo: null, substrateInfo: null, ...parts } as ChainInfo,
];
const evmInfo = { supportSmartContract: ['ERC20', 'ERC721'] };
const substrateInfo = { supportSmartContract: null };

/**
 * Reads chain, type and symbol out of the slug: ethereum-ERC20-USDC gives ethereum, ERC20 and
 * USDC. A chain name with a hyphen would be cut apart, which is why the custom network's coin is
 * written out in full.
 */
const asset = (slug: string, symbol = slug.split('-')[2] ?? '') => {
  const [originChain, assetType] = slug.split('-');
  return [slug, { slug, originChain, assetType, symbol } as ChainAsset];
};

/** The coin of a network that a site has named. */
const offered = {
  slug: 'custom-custom-halvern-NATIVE-HBTC',
  originChain: 'custom-halvern',
  assetType: 'NATIVE',
  symbol: 'HBTC',
} as ChainAsset;

/**
 * Several entries are near misses: usdt differs from a listed symbol only in case, polygon has a
 * listed symbol on another chain, and the custom network has halvern in its name. The Halvern
 * chain is both stopped and switched off, so its coin appears only because getChainAssets exempts
 * it from those two checks.
 */
const records: RegistryRecords = {
  chainInfoMap: Object.fromEntries([
    chain('bitcoin', {}),
    chain('btc_test', {}),
    chain('ethereum', { evmInfo }),
    chain('sepolia_ethereum', { evmInfo }),
    chain('polygon', { evmInfo }),
    chain('moonbeam', { evmInfo, substrateInfo }),
    chain('stopped', { evmInfo }, 'STOPPED'),
    chain('custom-halvern', { evmInfo }),
    chain('halvernDevelopment', { substrateInfo }, 'STOPPED'),
  ]),
  chainStateMap: {
    ethereum: { slug: 'ethereum', active: true, currentProvider: '' },
    halvernDevelopment: { slug: 'halvernDevelopment', active: false, currentProvider: '' },
  },
  assetSettingMap: { 'ethereum-ERC20-USDC': { visible: true }, 'ethereum-ERC20-USDT': { visible: false } },
  assetRegistry: Object.fromEntries([
    asset('ethereum-NATIVE-ETH'),
    asset('halvernDevelopment-LOCAL-HBTC'),
    asset('bitcoin-NATIVE-BTC'),
    asset('bitcoin-LOCAL-RUNE'),
    asset('btc_test-NATIVE-tBTC'),
    asset('ethereum-ERC20-USDC'),
    asset('ethereum-ERC20-USDT'),
    asset('ethereum-ERC20-usdt'),
    asset('ethereum-ERC20-DAI'),
    asset('ethereum-ERC721-USDC'),
    asset('sepolia_ethereum-ERC20-ORVAerc20'),
    asset('polygon-ERC20-USDC'),
    asset('moonbeam-ERC20-halvernToken'),
    asset('stopped-ERC20-halvernToken'),
    [offered.slug, offered],
  ]),
};
const main = { eth: 'mainnet', btc: 'mainnet' };
const [HBTC, BTC, ETH, USDC, USDT, BRIDGED] = [
  'halvernDevelopment-LOCAL-HBTC',
  'bitcoin-NATIVE-BTC',
  'ethereum-NATIVE-ETH',
  'ethereum-ERC20-USDC',
  'ethereum-ERC20-USDT',
  'moonbeam-ERC20-halvernToken',
];

// Options not named in a row keep their defaults, so stopped chains and collections stay out
// unless a row lets them in. Any Bitcoin mode other than mainnet, even the empty one, selects the
// test chain. Halvern's exemption does not reach isActive or chainTypes: its coin has no
// visibility setting and its chain no EVM part, so it is missing from those rows.
test.each<[string, typeof main, ChainAssetOptions, string[]]>([
  ['the main chains', main, {}, [ETH, HBTC, BTC, USDC, USDT, BRIDGED]],
  [
    'the test chains',
    { eth: 'testnet', btc: '' },
    {},
    [HBTC, 'btc_test-NATIVE-tBTC', 'sepolia_ethereum-ERC20-ORVAerc20', BRIDGED],
  ],
  ['switched-on chains, and Halvern', main, { isActiveChain: true }, [ETH, HBTC, USDC, USDT]],
  ['visible assets', main, { isActive: true }, [USDC]],
  ['an EVM part', main, { chainTypes: ['evm'] }, [ETH, USDC, USDT, BRIDGED]],
  ['both parts', main, { chainTypes: ['evm', 'substrate'] }, [BRIDGED]],
  [
    'stopped chains, too',
    main,
    { isAvailableChain: false },
    [ETH, HBTC, BTC, USDC, USDT, BRIDGED, 'stopped-ERC20-halvernToken'],
  ],
  ['collections, too', main, { isFungible: false }, [ETH, HBTC, BTC, USDC, USDT, 'ethereum-ERC721-USDC', BRIDGED]],
])('the assets of %s', (_, modes, options, slugs) => {
  expect(getChainAssets(records, modes, options).map(({ slug }) => slug)).toEqual(slugs);
});

test('the whitelist limits no chains', () => {
  // Both stopped chains are absent, Halvern's included, since the exemption applies to assets
  // only.
  const evmChains = ['ethereum', 'sepolia_ethereum', 'polygon', 'moonbeam', 'custom-halvern'];
  expect(getAvailableChains(records.chainInfoMap)).toEqual(['bitcoin', 'btc_test', ...evmChains]);
  expect(getEvmChains(records.chainInfoMap)).toEqual(evmChains);
  expect(Object.keys(getContractSupportedChains(records.chainInfoMap))).toEqual(evmChains);
});
