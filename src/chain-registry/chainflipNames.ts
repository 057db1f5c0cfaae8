import { COMMON_ASSETS, COMMON_CHAIN_SLUGS } from './wellKnown';

// What Chainflip calls the chains and tokens that it swaps.

export const CHAIN_FLIP_SUPPORTED_MAINNET_MAPPING: Readonly<Record<string, string>> = {
  [COMMON_CHAIN_SLUGS.POLKADOT]: 'Polkadot',
  [COMMON_CHAIN_SLUGS.ETHEREUM]: 'Ethereum',
};

export const CHAIN_FLIP_SUPPORTED_TESTNET_MAPPING: Readonly<Record<string, string>> = {
  [COMMON_CHAIN_SLUGS.ETHEREUM_SEPOLIA]: 'Ethereum',
  [COMMON_CHAIN_SLUGS.CHAINFLIP_POLKADOT]: 'Polkadot',
};

export const CHAIN_FLIP_SUPPORTED_MAINNET_ASSET_MAPPING: Readonly<Record<string, string>> = {
  [COMMON_ASSETS.DOT]: 'DOT',
  [COMMON_ASSETS.ETH]: 'ETH',
  [COMMON_ASSETS.USDC_ETHEREUM]: 'USDC',
};

export const CHAIN_FLIP_SUPPORTED_TESTNET_ASSET_MAPPING: Readonly<Record<string, string>> = {
  [COMMON_ASSETS.PDOT]: 'DOT',
  [COMMON_ASSETS.ETH_SEPOLIA]: 'ETH',
  [COMMON_ASSETS.USDC_SEPOLIA]: 'USDC',
};
