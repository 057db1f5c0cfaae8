/** What the Transak on-ramp calls a chain and its token. */
export const PREDEFINED_TRANSAK_NETWORK: Readonly<Record<string, { networks: string[]; tokens: string[] }>> = {
  polkadot: { networks: ['mainnet'], tokens: ['DOT'] },
  kusama: { networks: ['mainnet'], tokens: ['KSM'] },
  astar: { networks: ['astar'], tokens: ['ASTR'] },
  shiden: { networks: ['Shiden'], tokens: ['SDN'] },
  moonbeam: { networks: ['mainnet'], tokens: ['GLMR'] },
  moonriver: { networks: ['moonriver'], tokens: ['MOVR'] },
  ethereum: { networks: ['ethereum'], tokens: ['ETH'] },
  binance: { networks: ['bsc'], tokens: ['BNB'] },
};
