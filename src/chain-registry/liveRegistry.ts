import { BRAND_TOKEN_ADDRESS } from '@/base/settings';
import type { AssetRow } from './assetTable';
import { makeAssetTable } from './assetTable';
import type { ChainRow } from './chainTable';
import { makeChainTable } from './chainTable';
import { _DEFAULT_ACTIVE_CHAINS } from './constants';
import { loadAssets, loadChains, loadGroups, loadReferences } from './loadTables';
import { bitcoinEndpoints, endpointSettings, halvernSettings, sepoliaUsdtAddress } from './settings';
import type * as records from './types';
import { COMMON_ASSETS, COMMON_CHAIN_SLUGS } from './wellKnown';

/** What the engine starts its live maps with. */
export interface LiveRegistry {
  chainInfoMap: records.ChainInfoMap;
  assetRegistry: records.AssetRegistry;
  multiChainAssetMap: records.MultiChainAssetMap;
  xcmRefMap: records.AssetRefMap;
  /** The chains that are switched on at first. */
  activeChains: string[];
}

function halvernRow(name: string, { endpoint, genesisHash, paraId }: typeof halvernSettings.main): ChainRow {
  return {
    name,
    providers: { Halvern: endpoint },
    substrateInfo: { genesisHash, paraId, symbol: halvernSettings.symbol, decimals: 12, existentialDeposit: '3333333' },
  };
}

/** The product's own chains; the built-in list has neither them nor the Bitcoin chains. */
const ownChains: Record<string, ChainRow> = {
  halvernDevelopment: { ...halvernRow('Halvern Development', halvernSettings.development), isTestnet: true },
  halvern: halvernRow('Halvern', halvernSettings.main),
  bitcoin: {
    name: 'Bitcoin',
    providers: { Blockstream: bitcoinEndpoints.main },
    bitcoinInfo: { bitcoinNetwork: 'mainnet' },
  },
  btc_test: {
    name: 'Bitcoin Testnet',
    isTestnet: true,
    providers: { Blockstream: bitcoinEndpoints.test },
    bitcoinInfo: { bitcoinNetwork: 'testnet' },
  },
};

const halvernNative: AssetRow = {
  name: 'Halvern',
  decimals: 12,
  minAmount: '3333333',
  metadata: { canPayTxFee: true },
};
const halvernToken = (name: string, decimals: number, assetId: string): AssetRow => ({
  name,
  decimals,
  minAmount: '1',
  metadata: { assetId, autoEnable: true },
});
const contractToken = (name: string, decimals: number, contractAddress: string): AssetRow => ({
  name,
  decimals,
  metadata: { contractAddress, autoEnable: true },
});

/** The tokens that this build shows and the built-in list lacks. */
const ownAssets: Record<string, AssetRow> = {
  'bitcoin-NATIVE-BTC': { name: 'Bitcoin', decimals: 8, priceId: 'bitcoin', minAmount: '546' },
  'btc_test-NATIVE-tBTC': { name: 'Bitcoin Testnet', decimals: 8, minAmount: '546' },
  'halvernDevelopment-LOCAL-HBTC': halvernToken('Halvern BTC', 8, '1'),
  'halvernDevelopment-LOCAL-HETH': halvernToken('Halvern ETH', 18, '2'),
  'halvernDevelopment-LOCAL-HUSDC': halvernToken('Halvern USDC', 6, '3'),
  'halvernDevelopment-LOCAL-HUSDT': halvernToken('Halvern USDT', 6, '4'),
  'halvernDevelopment-LOCAL-HORVA': halvernToken('Halvern ORVA', 18, '5'),
  [`halvernDevelopment-NATIVE-${halvernSettings.symbol}`]: halvernNative,
  [`halvern-NATIVE-${halvernSettings.symbol}`]: halvernNative,
  [`ethereum-ERC20-ORVAerc20-${BRAND_TOKEN_ADDRESS}`]: contractToken('Orvantic', 18, BRAND_TOKEN_ADDRESS),
  [`sepolia_ethereum-ERC20-ORVAerc20-${BRAND_TOKEN_ADDRESS}`]: contractToken('Orvantic', 18, BRAND_TOKEN_ADDRESS),
  [`sepolia_ethereum-ERC20-USDT-${sepoliaUsdtAddress}`]: contractToken('Tether USD', 6, sepoliaUsdtAddress),
};

/** Listed tokens that this build shows from the start, as it does its own. */
const shownAssets = [
  COMMON_ASSETS.USDC_ETHEREUM,
  COMMON_ASSETS.USDC_SEPOLIA,
  'ethereum-ERC20-USDT-0xdAC17F958D2ee523a2206206994597C13D831ec7',
];

/** Test networks for swaps. No screen lists them: whoever has an endpoint of one wants it on. */
const swapChains = [COMMON_CHAIN_SLUGS.CHAINFLIP_POLKADOT, COMMON_CHAIN_SLUGS.HYDRADX_TESTNET];

/** Each call gives records of the caller's own: the engine changes them, the built-in tables stay as they are. */
export function loadLiveRegistry(): LiveRegistry {
  const chainInfoMap = { ...makeChainTable(ownChains), ...loadChains() };
  const multiChainAssetMap = loadGroups();
  const assetRegistry = {
    ...makeAssetTable(ownAssets, chainInfoMap, multiChainAssetMap),
    ...loadAssets(chainInfoMap, multiChainAssetMap),
  };
  for (const slug of shownAssets) {
    const asset = assetRegistry[slug];
    if (asset) asset.metadata = { ...asset.metadata, autoEnable: true };
  }
  return {
    chainInfoMap,
    assetRegistry,
    multiChainAssetMap,
    xcmRefMap: loadReferences(),
    activeChains: [
      ..._DEFAULT_ACTIVE_CHAINS,
      'halvernDevelopment',
      'bitcoin',
      'btc_test',
      'sepolia_ethereum',
      ...swapChains.filter((slug) => endpointSettings[slug]),
    ],
  };
}
