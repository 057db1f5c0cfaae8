/** Addresses and credentials of the local world. They open nothing outside of this machine. */
export const localWorld = {
  enginePort: 9135,
  servicesPort: 4100,
  /** Services that read the chains or act on them: the bridge, the history indexes. */
  chainServicesPort: 4101,
  /** Sites for the wallet's browser. */
  dAppsPort: 4200,
  evmPort: 8545,
  /** Carries the messages between WalletConnect's clients. */
  relayPort: 4102,
  /** An EVM chain that the wallet has no list entry for, and one with the id of the main network. */
  unlistedEvmPort: 8546,
  mainEvmPort: 8547,
  bitcoinPort: 3002,
  /** A collection of pictures on the EVM chain; each newcomer owns a piece. */
  nftCollection: '0xDc64a140Aa3E981100a9becA4E685f962f0cF6C9' as const,
  clientId: 'LocalClientName',
  clientSecret: 'LocalClientSecretForTesting',
  testUser: { email: 'ada@orvantic.example', password: 'Wallet-1234' },
};

/** The bridge between Halvern and its home chains. Nobody has the keys of its accounts. */
export const bridge = {
  contract: '0x5FbDB2315678afecb367f032d93F642f64180aa3',
  courier: '0x000000000000000000000000000000436f757269',
  halvernAddress: '5EYCAe5h7fYH1wDj7QyAAf9939uG5USKX1MiqJgy7qTZ2Nry',
  bitcoinAddress: '2N1S48v4Vn6U11KELVmYwHofDkHj71zrUHz',
} as const;

/** The swap service pays from these: nobody's account on the EVM chain, and one on "chainflip_dot". */
export const swapVault = {
  evm: '0x0000000000000000000000000000000053776170',
  phrase: '//Vault',
  polkadot: '5D7uRUwjADTppADCHG9ZHqVmqHGHBhTRLQT5X4DXtLThkwWV',
} as const;

/** The tokens of the EVM chain, at the addresses that the wallet knows. */
export const evmTokens = {
  ORVAerc20: { address: '0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512', name: 'Orvantic', decimals: 18 },
  USDT: { address: '0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0', name: 'Tether USD', decimals: 6 },
  USDC: { address: '0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238', name: 'USD Coin', decimals: 6 },
} as const;

/** What the sites of the browser use on the EVM chain. Nobody has the key of the shopkeeper. */
export const dApps = {
  shopkeeper: '0x0000000000000000000000000000004c616d7073',
  auction: '0x5FC8d32690cc91D4c39d9d3abcBD16989F875707',
} as const;

export interface SubstrateChain {
  port: number;
  /** Its first block, by which the wallet recognises a chain. */
  genesisHash: string;
  /** Its number among the neighbours that it exchanges messages with. */
  paraId: number;
}

/** The chains of one real runtime, by their names in the wallet. The first two are linked. */
export const substrateChains = {
  halvernDevelopment: { port: 8133, genesisHash: `0x${'45'.repeat(32)}`, paraId: 1000 },
  halvern: { port: 8134, genesisHash: `0x${'48'.repeat(32)}`, paraId: 1050 },
  chainflip_dot: { port: 8135, genesisHash: `0x${'cf'.repeat(32)}`, paraId: 1000 },
  /** For those who add a network by hand: the wallet doesn't know this one. */
  unlisted: { port: 8136, genesisHash: `0x${'99'.repeat(32)}`, paraId: 2000 },
} satisfies Record<string, SubstrateChain>;

/**
 * "polkadot", for those who stake: the first runtime of the real network, with three validators of ours. It writes calls as
 * the real one no longer does, and the wallet takes no such calls for the real one: so its first block is another.
 */
export const stakingChain = {
  port: 8137,
  /** Takes what journeys want to happen: see `runStakingChain.ts`. */
  controlPort: 8138,
  genesisHash: `0x${'d0'.repeat(32)}`,
} as const;
export const validators = [
  '14M4S3F56r2JGGFCC6h35LtkfbH9HiPYBjQ9Hd9ttfGn9qUc',
  '14W9iaKaqzFSvkCDSiukn34SdBfALYd9Zycex9WRqpjRAC6J',
  '1dwsggWmSUofEdbFkiKumWJa7NzkbsqtYNyVQvouC9iW5zM',
];

/** "kusama", for those who stake alone or in pools: a node of ours that speaks the real chain's codec. */
export const kusamaChain = {
  port: 8139,
  controlPort: 8140,
  genesisHash: '0xb0a8d493285c2df73290dfb7e61f870f17b41801197a149ca93654499ea3dafe',
} as const;

/** "hydradx_rococo", for those who swap: likewise. The trader owns a million HDX, enough to move the price. */
export const hydradxChain = {
  port: 8141,
  genesisHash: `0x${'4d'.repeat(32)}`,
  trader: { phrase: '//Trader', address: '7K3qt7x7XeGwz9pzR8rsbt2WpKnhCWiHHCQiyxEws9hJHsEF' },
} as const;

/** What has to be free before the chains can start. */
export const chainPorts = [
  localWorld.chainServicesPort,
  localWorld.relayPort,
  localWorld.evmPort,
  localWorld.unlistedEvmPort,
  localWorld.mainEvmPort,
  localWorld.bitcoinPort,
  stakingChain.port,
  stakingChain.controlPort,
  kusamaChain.port,
  kusamaChain.controlPort,
  hydradxChain.port,
  ...Object.values(substrateChains).map(({ port }) => port),
];

const services = `http://localhost:${localWorld.servicesPort}`;
/** What the collection's pieces show, by their numbers. */
export const pictures = `${services}/pictures/`;
const chainServices = `http://localhost:${localWorld.chainServicesPort}`;
const { halvernDevelopment, halvern, chainflip_dot } = substrateChains;
const endpointOf = ({ port }: { port: number }) => `ws://127.0.0.1:${port}`;

/** The build settings that point the app and the engine to the local world. */
export const localSettings: Record<string, string> = {
  EXPO_PUBLIC_API_BASE_URL: `${services}/api`,
  EXPO_PUBLIC_CLIENT_ID: localWorld.clientId,
  EXPO_PUBLIC_CLIENT_SECRET: localWorld.clientSecret,
  EXPO_PUBLIC_CHAT_API_URL: services,
  EXPO_PUBLIC_CHAT_MESSAGE_PASSPHRASE: 'LocalPassPhraseForTesting',
  EXPO_PUBLIC_STATIC_DATA_DOMAIN: services,
  EXPO_PUBLIC_FAVICON_SERVICE_URL: services,
  EXPO_PUBLIC_PHISHING_LIST_URL: `${services}/phishing.json`,
  EXPO_PUBLIC_WALLET_CONNECT_RELAY_URL: `ws://localhost:${localWorld.relayPort}`,
  EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID: '0123456789abcdef0123456789abcdef',
  EXPO_PUBLIC_STATIC_CACHE_URL_DEV: `${services}/static-cache`,
  EXPO_PUBLIC_POLKADOT_ENDPOINT: endpointOf(stakingChain),
  EXPO_PUBLIC_POLKADOT_GENESIS_HASH: stakingChain.genesisHash,
  EXPO_PUBLIC_KUSAMA_ENDPOINT: endpointOf(kusamaChain),
  EXPO_PUBLIC_CHAIN_LISTS: `${services}/chain-lists`,
  EXPO_PUBLIC_PRICE_API_URL: `${services}/prices`,
  EXPO_PUBLIC_BRIDGE_ADDRESS: bridge.contract,
  EXPO_PUBLIC_BRIDGE_HALVERN_ADDRESS: bridge.halvernAddress,
  EXPO_PUBLIC_BTC_RECEIVE_ADDRESS: bridge.bitcoinAddress,
  EXPO_PUBLIC_BRAND_TOKEN_ADDRESS: evmTokens.ORVAerc20.address,
  EXPO_PUBLIC_SEPOLIA_USDT_ADDRESS: evmTokens.USDT.address,
  EXPO_PUBLIC_SEPOLIA_ENDPOINT: `http://127.0.0.1:${localWorld.evmPort}`,
  EXPO_PUBLIC_SEPOLIA_INDEX: `${chainServices}/evm-index?chainid=11155111`,
  EXPO_PUBLIC_HALVERN_INDEX: `${chainServices}/substrate-index/halvernDevelopment`,
  EXPO_PUBLIC_HALVERN_MAIN_INDEX: `${chainServices}/substrate-index/halvern`,
  EXPO_PUBLIC_CHAIN_FLIP_TESTNET_SERVICE: `${chainServices}/chainflip`,
  EXPO_PUBLIC_BITCOIN_TEST_ENDPOINT: `http://127.0.0.1:${localWorld.bitcoinPort}`,
  EXPO_PUBLIC_HALVERN_ENDPOINT: endpointOf(halvernDevelopment),
  EXPO_PUBLIC_HALVERN_GENESIS_HASH: halvernDevelopment.genesisHash,
  EXPO_PUBLIC_HALVERN_PARA_ID: String(halvernDevelopment.paraId),
  EXPO_PUBLIC_HALVERN_MAIN_ENDPOINT: endpointOf(halvern),
  EXPO_PUBLIC_HALVERN_MAIN_GENESIS_HASH: halvern.genesisHash,
  EXPO_PUBLIC_HALVERN_MAIN_PARA_ID: String(halvern.paraId),
  EXPO_PUBLIC_HYDRADX_TESTNET_ENDPOINT: endpointOf(hydradxChain),
  EXPO_PUBLIC_HYDRADX_TESTNET_GENESIS_HASH: hydradxChain.genesisHash,
  EXPO_PUBLIC_CHAINFLIP_DOT_ENDPOINT: endpointOf(chainflip_dot),
  EXPO_PUBLIC_CHAINFLIP_DOT_GENESIS_HASH: chainflip_dot.genesisHash,
};
