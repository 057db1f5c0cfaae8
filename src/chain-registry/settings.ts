/**
 * Where the registry's own services and the endpoints of some chains are. The build sets these values.
 * Metro fills them in only where `process.env.EXPO_PUBLIC_…` is written out in full.
 */

const branchName: string = process.env.EXPO_PUBLIC_BRANCH_NAME ?? '';
/** Whether the build reads production or development data. */
export const isProductionBranch = ['master', 'webapp', 'webapp-dev'].includes(branchName);

/** The service that holds the pictures and patches of the chain lists. */
export const chainListAssets = {
  development: process.env.EXPO_PUBLIC_CHAIN_LIST_ASSETS_DEV || 'https://dev.chain-list-assets.quillet.example',
  production: process.env.EXPO_PUBLIC_CHAIN_LIST_ASSETS || 'https://chain-list-assets.quillet.example',
};

/** The maker's cache of slow-moving data, such as the list of ways to earn. */
export const STATIC_CACHE_URL: string = isProductionBranch
  ? process.env.EXPO_PUBLIC_STATIC_CACHE_URL || 'https://static-cache.quillet.example'
  : process.env.EXPO_PUBLIC_STATIC_CACHE_URL_DEV || 'https://dev.static-cache.quillet.example';

/** Lists the dApps that can be staked on, on Astar and its sister chains. */
export const ASTAR_API_URL: string = process.env.EXPO_PUBLIC_ASTAR_API_URL || 'https://api.astar.network';

/** The folder of the newest chain and token lists. */
export const chainListSources = `${
  process.env.EXPO_PUBLIC_CHAIN_LISTS || 'https://chain-lists.quillet.example/master'
}/packages/chain-list/src/data`;

export const subspaceModeDomain = 'subspace.network';

/** Project ids at the hosted RPC service. They are credentials: without one, a public endpoint serves. */
const ethereumProjectId: string = process.env.EXPO_PUBLIC_ETHEREUM_PROJECT_ID ?? '';
const goerliProjectId: string = process.env.EXPO_PUBLIC_GOERLI_PROJECT_ID ?? '';

/** The first blocks of test networks that no public list knows: any node could pass for one of theirs. */
const hydradxGenesisHash: string = process.env.EXPO_PUBLIC_HYDRADX_TESTNET_GENESIS_HASH ?? '';
const chainflipGenesisHash: string = process.env.EXPO_PUBLIC_CHAINFLIP_DOT_GENESIS_HASH ?? '';
export const genesisSettings: Readonly<Record<string, string>> = {
  hydradx_rococo: hydradxGenesisHash,
  chainflip_dot: chainflipGenesisHash,
  // Of a test chain in its place.
  polkadot: process.env.EXPO_PUBLIC_POLKADOT_GENESIS_HASH ?? '',
};

/** Endpoints that take the place of the public ones, by chain slug; empty texts replace nothing. */
export const endpointSettings: Readonly<Record<string, string>> = {
  ethereum: ethereumProjectId && `https://mainnet.infura.io/v3/${ethereumProjectId}`,
  ethereum_goerli: goerliProjectId && `https://goerli.infura.io/v3/${goerliProjectId}`,
  sepolia_ethereum: process.env.EXPO_PUBLIC_SEPOLIA_ENDPOINT ?? '',
  polkadot: process.env.EXPO_PUBLIC_POLKADOT_ENDPOINT ?? '',
  kusama: process.env.EXPO_PUBLIC_KUSAMA_ENDPOINT ?? '',
  hydradx_rococo: hydradxGenesisHash && (process.env.EXPO_PUBLIC_HYDRADX_TESTNET_ENDPOINT ?? ''),
  chainflip_dot: chainflipGenesisHash && (process.env.EXPO_PUBLIC_CHAINFLIP_DOT_ENDPOINT ?? ''),
};

/** The Halvern networks. The defaults are those of the local world: an asset hub with a fixed first block. */
const halvernEndpoint: string = process.env.EXPO_PUBLIC_HALVERN_ENDPOINT || 'ws://127.0.0.1:8133';
export const halvernSettings = {
  symbol: process.env.EXPO_PUBLIC_HALVERN_SYMBOL || 'HAL',
  development: {
    endpoint: halvernEndpoint,
    genesisHash: process.env.EXPO_PUBLIC_HALVERN_GENESIS_HASH || `0x${'45'.repeat(32)}`,
    /** The network's number among its neighbours; without one it exchanges nothing with them. */
    paraId: Number(process.env.EXPO_PUBLIC_HALVERN_PARA_ID) || null,
  },
  main: {
    endpoint: process.env.EXPO_PUBLIC_HALVERN_MAIN_ENDPOINT || halvernEndpoint,
    genesisHash: process.env.EXPO_PUBLIC_HALVERN_MAIN_GENESIS_HASH || '',
    paraId: Number(process.env.EXPO_PUBLIC_HALVERN_MAIN_PARA_ID) || null,
  },
};

/** Indexes of the EVM chains' transactions, in the form that explorers share: an address holds chain id and key. */
export const evmIndexes: Readonly<Record<string, string>> = {
  ethereum: process.env.EXPO_PUBLIC_ETHEREUM_INDEX ?? '',
  sepolia_ethereum: process.env.EXPO_PUBLIC_SEPOLIA_INDEX ?? '',
};

/** The other Substrate chains have their index at the public explorer that their records name. */
export const substrateIndexes: Readonly<Record<string, string>> = {
  halvernDevelopment: process.env.EXPO_PUBLIC_HALVERN_INDEX ?? '',
  halvern: process.env.EXPO_PUBLIC_HALVERN_MAIN_INDEX ?? '',
};
export const subscanKey: string = process.env.EXPO_PUBLIC_SUBSCAN_KEY ?? '';

/** The test network's USDT: the local world's third contract. */
export const sepoliaUsdtAddress: string =
  process.env.EXPO_PUBLIC_SEPOLIA_USDT_ADDRESS || '0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';

/** HTTP services that answer for the Bitcoin networks. */
export const bitcoinEndpoints = {
  main: process.env.EXPO_PUBLIC_BITCOIN_ENDPOINT || 'https://blockstream.info/api',
  test: process.env.EXPO_PUBLIC_BITCOIN_TEST_ENDPOINT || 'https://blockstream.info/testnet/api',
};
