/** The routes between tokens, written short: `references.ts` makes the records. */

/** Cross-chain transfers that work in both directions. */
export const xcmBothWays: Record<string, string[]> = {
  'polkadot-NATIVE-DOT': [
    'acala-LOCAL-DOT',
    'astar-LOCAL-DOT',
    'bifrost_dot-LOCAL-DOT',
    'hydradx_main-LOCAL-DOT',
    'interlay-LOCAL-DOT',
    'manta_network-LOCAL-DOT',
    'moonbeam-LOCAL-xcDOT',
    'parallel-LOCAL-DOT',
    'statemint-NATIVE-DOT',
  ],
  'moonbeam-LOCAL-xcDOT': ['manta_network-LOCAL-DOT'],
  'statemint-LOCAL-USDt': [
    'acala-LOCAL-USDT',
    'astar-LOCAL-USDT',
    'bifrost_dot-LOCAL-USDT',
    'hydradx_main-LOCAL-USDT',
    'interlay-LOCAL-USDT',
    'moonbeam-LOCAL-xcUSDT',
    'parallel-LOCAL-USDT',
  ],
  'statemint-LOCAL-PINK': [
    'acala-LOCAL-PINK',
    'astar-LOCAL-PINK',
    'bifrost_dot-LOCAL-PINK',
    'crust-LOCAL-PINK',
    'darwinia2-LOCAL-PINK',
    'moonbeam-LOCAL-xcPINK',
    'phala-LOCAL-PINK',
  ],
  'kusama-NATIVE-KSM': ['statemine-NATIVE-KSM'],
  'interlay-NATIVE-INTR': ['acala-LOCAL-INTR', 'moonbeam-LOCAL-xcINTR'],
  'manta_network-NATIVE-MANTA': ['bifrost_dot-LOCAL-MANTA', 'moonbeam-LOCAL-xcMANTA'],
  'acala-NATIVE-ACA': ['parallel-LOCAL-ACA'],
  'interlay-LOCAL-iBTC': ['moonbeam-LOCAL-xcIBTC'],
  'statemint-LOCAL-BEEFY': ['hydradx_main-LOCAL-BEEFY'],
  'centrifuge-NATIVE-CFG': ['hydradx_main-LOCAL-CFG'],
  'statemint-LOCAL-STINK': ['hydradx_main-LOCAL-STINK'],
  'statemint-LOCAL-USDC': ['hydradx_main-LOCAL-USDC'],
};

/**
 * Transfers that go from the key to each listed token, with no way back declared. The same source
 * may be a key in `xcmBothWays` too: `statemint-LOCAL-USDt` has its two-way partners there and
 * only `equilibrium_parachain-LOCAL-USDT` here. A pair belongs in one of the two tables; moving it
 * to the other adds or removes the return direction. Symbols may differ between the ends, as KSM
 * and xcKSM do, so a partner's slug cannot be derived from the source's.
 */
export const xcmOneWay: Record<string, string[]> = {
  'statemint-LOCAL-USDt': ['equilibrium_parachain-LOCAL-USDT'],
  'kusama-NATIVE-KSM': [
    'amplitude-LOCAL-KSM',
    'bifrost-LOCAL-KSM',
    'karura-LOCAL-KSM',
    'moonriver-LOCAL-xcKSM',
    'shiden-LOCAL-KSM',
  ],
  'acala-NATIVE-ACA': ['moonbeam-LOCAL-xcACA'],
  'astar-NATIVE-ASTR': ['acala-LOCAL-ASTR'],
  'acala-LOCAL-GLMR': ['moonbeam-NATIVE-GLMR'],
  'pioneer-NATIVE-NEER': ['karura-LOCAL-NEER'],
  'rococo-NATIVE-ROC': ['hydradx_rococo-NATIVE-HDX'],
};

/** Each token of a pool swaps into each other one. */
export const swapPools: string[][] = [
  [
    'hydradx_main-NATIVE-HDX',
    'hydradx_main-LOCAL-2Pool',
    'hydradx_main-LOCAL-4Pool',
    'hydradx_main-LOCAL-ASTR',
    'hydradx_main-LOCAL-DED',
    'hydradx_main-LOCAL-DOT',
    'hydradx_main-LOCAL-GLMR',
    'hydradx_main-LOCAL-PINK',
    'hydradx_main-LOCAL-USDT',
    'hydradx_main-LOCAL-WETH',
    'hydradx_main-LOCAL-vDOT',
  ],
  ['hydradx_rococo-NATIVE-HDX', 'hydradx_rococo-LOCAL-DOT', 'hydradx_rococo-LOCAL-USDT'],
];

/**
 * Each key swaps with each token on its list and back, but the listed tokens are not paired with
 * one another as they would be in `swapPools`. The five partners of xcDOT thus stand for 10
 * directed routes; a pool of the same six tokens would stand for 30. The two ends may lie on
 * different chains, as DOT on Polkadot and ETH on Ethereum do.
 */
export const swapBothWays: Record<string, string[]> = {
  'moonbeam-LOCAL-xcDOT': [
    'moonbeam-NATIVE-GLMR',
    'moonbeam-LOCAL-xcPINK',
    'moonbeam-LOCAL-xcUSDT',
    'moonbeam-LOCAL-xcvDOT',
    'moonbeam-ERC20-stDOT-0xbc7E02c4178a7dF7d3E564323a5c359dc96C4db4',
  ],
  'ethereum_goerli-NATIVE-ETH': ['ethereum_goerli-ERC20-USDC-0x07865c6E87B9F70255377e024ace6630C1Eaa37F'],
  'polkadot-NATIVE-DOT': ['ethereum-NATIVE-ETH', 'ethereum-ERC20-USDC-0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48'],
  'chainflip_dot-NATIVE-pDOT': [
    'sepolia_ethereum-NATIVE-ETH',
    'sepolia_ethereum-ERC20-USDC-0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238',
  ],
};

/**
 * Both Goerli tokens swap into pDOT without a way back, while the Sepolia pairs in `swapBothWays`
 * run in both directions. The swap between the two Goerli tokens themselves is declared there, not
 * here. A further destination for one of these sources goes into its existing list, since an
 * object literal cannot hold the same key twice.
 */
export const swapOneWay: Record<string, string[]> = {
  'ethereum_goerli-NATIVE-ETH': ['chainflip_dot-NATIVE-pDOT'],
  'ethereum_goerli-ERC20-USDC-0x07865c6E87B9F70255377e024ace6630C1Eaa37F': ['chainflip_dot-NATIVE-pDOT'],
};

/** Swaps whose source token can first be brought in from another chain: destination token and the token there. */
export const alternativeAssets: Record<string, string> = {
  'hydradx_main-LOCAL-DOT___hydradx_main-NATIVE-HDX': 'polkadot-NATIVE-DOT',
  'hydradx_main-LOCAL-DOT___hydradx_main-LOCAL-USDT': 'polkadot-NATIVE-DOT',
  'hydradx_rococo-NATIVE-HDX___hydradx_rococo-LOCAL-DOT': 'rococo-NATIVE-ROC',
};
