const assetHub = {
  system: 0,
  balances: 10,
  polkadotXcm: 31,
  utility: 40,
  assets: 50,
  uniques: 51,
  nfts: 52,
  foreignAssets: 53,
  nominationPools: 80,
  staking: 89,
};

/**
 * The numbers of the modules that the wallet calls on the main chains, by the first block. They stay as long as the chain
 * lives. With another one's number the chain may read a shorter call, and take what is left of it for the tip.
 */
export const moduleNumbers: Readonly<Record<string, Readonly<Record<string, number>>>> = {
  // Polkadot
  '0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3': {
    system: 0,
    balances: 5,
    staking: 7,
    utility: 26,
    nominationPools: 39,
    xcmPallet: 99,
  },
  // Kusama
  '0xb0a8d493285c2df73290dfb7e61f870f17b41801197a149ca93654499ea3dafe': {
    system: 0,
    balances: 4,
    staking: 6,
    utility: 24,
    nominationPools: 41,
    xcmPallet: 99,
  },
  // The asset hubs of both
  '0x68d56f15f85d3136970ec16946040bc1752654e906147f7e43e9d539d7c3de2f': assetHub,
  '0x48239ef607d7928874027a43a67689209727dfb3d3dc5e5b03a39bdc2eda771a': assetHub,
};
