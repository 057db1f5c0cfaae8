/** The keys of chains and tokens that code names literally. Apart from the tables, which build on them. */

export const COMMON_CHAIN_SLUGS = {
  POLKADOT: 'polkadot',
  KUSAMA: 'kusama',
  MOONBEAM: 'moonbeam',
  MOONRIVER: 'moonriver',
  ETHEREUM: 'ethereum',
  ACALA: 'acala',
  KARURA: 'karura',
  ALEPH_ZERO: 'aleph',
  ASTAR: 'astar',
  WESTEND: 'westend',
  BINANCE: 'binance',
  ASTAR_EVM: 'astarEvm',
  HYDRADX: 'hydradx_main',
  HYDRADX_TESTNET: 'hydradx_rococo',
  ETHEREUM_SEPOLIA: 'sepolia_ethereum',
  CHAINFLIP_POLKADOT: 'chainflip_dot',
  MOONBASE: 'moonbase',
} as const;

/**
 * Each key is the chain's slug, the asset type and the symbol, joined by hyphens; ERC20 tokens add
 * the contract address. Lookups are case-sensitive, so the address must keep its mixed case
 * exactly as in the token table. The table tests fail if a key here has no row there.
 */
export const COMMON_ASSETS = {
  DOT: 'polkadot-NATIVE-DOT',
  ETH: 'ethereum-NATIVE-ETH',
  KSM: 'kusama-NATIVE-KSM',
  ETH_SEPOLIA: 'sepolia_ethereum-NATIVE-ETH',
  PDOT: 'chainflip_dot-NATIVE-pDOT',
  HDX: 'hydradx_main-NATIVE-HDX',
  USDC_ETHEREUM: 'ethereum-ERC20-USDC-0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
  USDC_SEPOLIA: 'sepolia_ethereum-ERC20-USDC-0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238',
  HDX_TESTNET: 'hydradx_rococo-NATIVE-HDX',
  USDT_HYDRADX_TESTNET: 'hydradx_rococo-LOCAL-USDT',
  DOT_HYDRADX_TESTNET: 'hydradx_rococo-LOCAL-DOT',
} as const;

/**
 * The table tests compare this list exactly, order included, so a change here needs one there.
 */
export const _DEFAULT_CHAINS: readonly string[] = [
  COMMON_CHAIN_SLUGS.POLKADOT,
  COMMON_CHAIN_SLUGS.KUSAMA,
  COMMON_CHAIN_SLUGS.ETHEREUM,
];
