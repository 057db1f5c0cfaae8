/*
 * Holds fixed tables and numbers to be looked up by chain slug, token symbol or group name; apart
 * from joining strings and merging objects at load it runs no logic. One slug can stand in many
 * tables, so adding or renaming a chain means going through them all. Some values are derived:
 * list addresses from the settings, transfer directions from the chain type enum, inflation
 * parameters from a shared default. The read-only types bind at compile time only, and a change
 * made at run time would reach every importer.
 */
import { ThemeNames } from '@/base/enums/data';
import { chainListSources, subspaceModeDomain } from './settings';
import { _SubstrateChainType } from './types';
import { _DEFAULT_CHAINS } from './wellKnown';

/** A group names a kind of special handling; the chains on its list get it. */
type Groups<Key extends string> = Readonly<Record<Key, readonly string[]>>;

// Connection and refresh of the chain service, in milliseconds.
export const API_AUTO_CONNECT_MS = 3000;
/**
 * Thirty seconds, ten times the auto-connect value above.
 */
export const API_CONNECT_TIMEOUT = 30000;
/**
 * A count, not milliseconds like its neighbours.
 */
export const API_MAX_RETRY = 2;
/**
 * Two minutes.
 */
export const LATEST_CHAIN_DATA_FETCHING_INTERVAL = 120000;

/**
 * These six addresses add "/" and a file name themselves, so `chainListSources` should not end in
 * a slash.
 */
export const _CHAIN_INFO_SRC = `${chainListSources}/ChainInfo.json`;
export const _CHAIN_ASSET_SRC = `${chainListSources}/ChainAsset.json`;
export const _ASSET_REF_SRC = `${chainListSources}/AssetRef.json`;
export const _MULTI_CHAIN_ASSET_SRC = `${chainListSources}/MultiChainAsset.json`;
export const _CHAIN_LOGO_MAP_SRC = `${chainListSources}/ChainLogoMap.json`;
export const _ASSET_LOGO_MAP_SRC = `${chainListSources}/AssetLogoMap.json`;

/**
 * A new array, so `_DEFAULT_CHAINS` itself stays unchanged. `loadLiveRegistry` appends further
 * chains to a copy of this one, and neither step removes duplicates.
 */
export const _DEFAULT_ACTIVE_CHAINS: readonly string[] = [..._DEFAULT_CHAINS, 'vara_network'];

/** Modes in which the wallet serves the chains of one project only; a visit to the domain triggers its mode. */
export const _PREDEFINED_SINGLE_MODES = {
  subspace: {
    networkKeys: ['subspace_gemini_2a', 'subspace_test', 'subspace_gemini_3a'],
    theme: ThemeNames.SUBSPACE,
    autoTriggerDomain: subspaceModeDomain,
  },
} as const;

/**
 * The key union makes the compiler reject a missing or misspelt group name, here and in the tables
 * below. The slugs in the lists are plain strings, so a typing error there compiles and simply
 * never matches. A group name need not be a chain: `avail` is not on its own list.
 */
export const _API_OPTIONS_CHAIN_GROUP: Groups<'acala' | 'turing' | 'avail' | 'goldberg'> = {
  acala: ['acala', 'karura', 'origintrail', 'kintsugi'],
  turing: ['turingStaging', 'turing'],
  avail: ['kate', 'availTuringTest', 'avail_mainnet'],
  goldberg: ['goldberg_testnet'],
};

/**
 * The lists overlap, so belonging to one group does not rule out another: `karura` is under both
 * `bifrost` and `kusama`, and `rococo_assethub` under both `statemine` and `supportBridged`.
 */
export const _BALANCE_CHAIN_GROUP: Groups<
  | 'kintsugi'
  | 'genshiro'
  | 'equilibrium_parachain'
  | 'bifrost'
  | 'statemine'
  | 'kusama'
  | 'centrifuge'
  | 'supportBridged'
> = {
  kintsugi: ['kintsugi', 'interlay', 'kintsugi_test', 'mangatax_para'],
  genshiro: ['genshiro_testnet', 'genshiro'],
  equilibrium_parachain: ['equilibrium_parachain'],
  bifrost: [
    'bifrost',
    'acala',
    'karura',
    'acala_testnet',
    'pioneer',
    'bitcountry',
    'bifrost_dot',
    'hydradx_main',
    'hydradx_rococo',
    'pendulum',
    'amplitude',
    'continuum_network',
  ],
  statemine: [
    'statemine',
    'astar',
    'shiden',
    'statemint',
    'moonbeam',
    'moonbase',
    'moonriver',
    'crabParachain',
    'darwinia2',
    'parallel',
    'calamari',
    'manta_network',
    'rococo_assethub',
    'liberlandTest',
    'liberland',
    'dentnet',
    'pangolin',
    'crust',
    'phala',
    'shibuya',
    'dbcchain',
  ],
  kusama: ['kusama', 'kintsugi', 'kintsugi_test', 'interlay', 'acala', 'statemint', 'karura', 'bifrost'],
  centrifuge: ['centrifuge'],
  supportBridged: ['rococo_assethub'],
};

/** Token symbols, not chains. */
export const _BALANCE_TOKEN_GROUP: Groups<'crab' | 'bitcountry'> = {
  crab: ['CKTON', 'PKTON'],
  bitcountry: ['BIT'],
};

export const _BALANCE_PARSING_CHAIN_GROUP: Groups<'bobabeam'> = {
  bobabeam: ['bobabeam', 'bobabase'],
};

/**
 * No chain stands on two lists here. A key shared with another table does not share its list:
 * `statemine` has one chain here but many for balances, so each table is edited on its own.
 */
export const _NFT_CHAIN_GROUP: Groups<
  'acala' | 'karura' | 'rmrk' | 'statemine' | 'statemint' | 'unique_network' | 'bitcountry' | 'vara'
> = {
  acala: ['acala'],
  karura: ['karura'],
  rmrk: ['kusama'],
  statemine: ['statemine'],
  statemint: ['statemint'],
  unique_network: ['unique_network', 'quartz', 'opal'],
  bitcountry: ['bitcountry', 'pioneer', 'continuum_network'],
  vara: ['vara_network'],
};

/**
 * Grouping for transfers is independent of that for balances: `hydradx_main` is under `pendulum`
 * here but under `bifrost` there. The lists in this table do not overlap, so a chain falls into
 * one group at most.
 */
export const _TRANSFER_CHAIN_GROUP: Groups<
  | 'acala'
  | 'kintsugi'
  | 'genshiro'
  | 'bitcountry'
  | 'statemine'
  | 'riochain'
  | 'sora_substrate'
  | 'avail'
  | 'pendulum'
  | 'centrifuge'
  | 'disable_transfer'
> = {
  acala: ['karura', 'acala', 'acala_testnet'],
  kintsugi: ['kintsugi', 'kintsugi_test', 'interlay', 'mangatax_para'],
  genshiro: ['genshiro_testnet', 'genshiro', 'equilibrium_parachain'],
  bitcountry: ['pioneer', 'bitcountry', 'bifrost', 'bifrost_dot'],
  statemine: [
    'statemint',
    'statemine',
    'darwinia2',
    'astar',
    'shiden',
    'shibuya',
    'parallel',
    'liberland',
    'liberlandTest',
    'dentnet',
    'dbcchain',
  ],
  riochain: ['riochain'],
  sora_substrate: ['sora_substrate'],
  avail: ['kate', 'goldberg_testnet'],
  pendulum: ['pendulum', 'amplitude', 'amplitude_test', 'hydradx_main'],
  centrifuge: ['centrifuge'],
  disable_transfer: ['invarch', 'crab', 'pangolin'],
};

/**
 * The keys are spelt as the Polkadot API names the XCM pallet: `xcmPallet` on these relay chains,
 * `polkadotXcm` on parachains.
 */
export const _XCM_CHAIN_GROUP: Groups<'polkadotXcm' | 'xcmPallet'> = {
  polkadotXcm: ['astar', 'shiden', 'statemine', 'statemint', 'equilibrium_parachain'],
  xcmPallet: ['polkadot', 'kusama'],
};

/**
 * The list holds the slugs of the separate EVM entries, not `acala` and `karura` as in the groups
 * above.
 */
export const EVM_REFORMAT_DECIMALS: Groups<'acala'> = {
  acala: ['acala_evm', 'karura_evm'],
};

/** Chains that have an EVM side only. */
export const _PURE_EVM_CHAINS: readonly string[] = [
  'binance',
  'binance_test',
  'ethereum',
  'ethereum_goerli',
  'astarEvm',
  'shidenEvm',
  'shibuyaEvm',
  'crabEvm',
  'pangolinEvm',
  'cloverEvm',
  'boba_rinkeby',
  'boba',
  'bobabase',
  'bobabeam',
  'watr_network_evm',
];

/**
 * The three chains of the `genshiro` transfer group are here as well, so being in a transfer group
 * does not by itself mean that transfers are supported.
 */
export const _TRANSFER_NOT_SUPPORTED_CHAINS: readonly string[] = [
  'subspace_gemini_3a',
  'kulupu',
  'joystream',
  'equilibrium_parachain',
  'genshiro_testnet',
  'genshiro',
];

/** EVM chains whose connection test is passed over; "*" stands for all. */
export const EVM_PASS_CONNECT_STATUS: Readonly<Record<string, readonly string[]>> = {
  arbitrum_one: ['*'],
  okxTest: ['*'],
  astarZkEvm: ['*'],
  xlayer: ['*'],
};

/** Chains with shielded (zero-knowledge) assets, and how the symbols of these assets begin. */
export const _MANTA_ZK_CHAIN_GROUP: readonly string[] = ['calamari'];
export const _ZK_ASSET_PREFIX = 'zk';
/**
 * Has to remain a member of `_MANTA_ZK_CHAIN_GROUP`, which has this one entry.
 */
export const _DEFAULT_MANTA_ZK_CHAIN = 'calamari';

/**
 * The templates below must keep the order and the hyphen that `_getXcmTransferType` uses, or its
 * results would no longer equal these values. Relay chain to relay chain has no entry.
 */
const { PARACHAIN, RELAYCHAIN } = _SubstrateChainType;

/** Directions of a cross-chain transfer between Substrate chains. */
export const _XCM_TYPE = {
  RP: `${RELAYCHAIN}-${PARACHAIN}`,
  PP: `${PARACHAIN}-${PARACHAIN}`,
  PR: `${PARACHAIN}-${RELAYCHAIN}`,
} as const;

/** Length of a staking era in hours. */
export const _STAKING_ERA_LENGTH_MAP: Readonly<Record<string, number>> = {
  alephTest: 24,
  aleph: 24,
  polkadot: 24,
  kusama: 6,
  westend: 6,
  hydradx: 24,
  default: 24,
  moonbeam: 6,
  moonriver: 2,
  moonbase: 2,
  turing: 2,
  turingStaging: 2,
  astar: 24,
  shiden: 24,
  shibuya: 24,
  bifrost_testnet: 0.5,
  bifrost: 13 / 6,
  bifrost_dot: 24,
  ternoa: 24,
  calamari: 6,
  calamari_test: 6,
  amplitude: 2,
  amplitude_test: 2,
  pendulum: 2,
  kilt: 2,
  kilt_peregrine: 2,
  edgeware: 6,
  kate: 6,
  creditcoin: 24,
  vara_network: 12,
  goldberg_testnet: 24,
  manta_network: 6,
  krest_network: 4,
  polimec: 6,
  enjin_relaychain: 24,
  availTuringTest: 24,
  polkadex: 24,
  avail_mainnet: 24,
};

/** Expected block time in seconds. */
export const _EXPECTED_BLOCK_TIME: Readonly<Record<string, number>> = {
  alephTest: 1,
  aleph: 1,
  polkadot: 6,
  kusama: 6,
  polkadex: 12,
  ternoa: 6,
  ternoa_alphanet: 6,
  westend: 6,
  kate: 20,
  edgeware: 6,
  creditcoin: 12,
  vara_network: 3,
  goldberg_testnet: 20,
  polimec: 12,
  bifrost: 13,
  moonbeam: 12,
  moonriver: 12,
  moonbase: 6,
  turing: 12,
  turingStaging: 12,
  bifrost_testnet: 3,
  calamari: 12,
  calamari_test: 12,
  manta_network: 12,
  enjin_relaychain: 6,
  availTuringTest: 20,
  avail_mainnet: 20,
};

/** The shares (fractions of 1) into which a parachain's inflation is divided. */
export const _PARACHAIN_INFLATION_DISTRIBUTION: Readonly<
  Record<string, { reward: number; collatorCommission?: number; bondReserve?: number }>
> = {
  moonbeam: { reward: 0.5, collatorCommission: 0.2, bondReserve: 0.3 },
  moonriver: { reward: 0.5, collatorCommission: 0.2, bondReserve: 0.3 },
  moonbase: { reward: 0.5, collatorCommission: 0.2, bondReserve: 0.3 },
  turing: { reward: 0.5 },
  turingStaging: { reward: 0.5 },
  bifrost: { reward: 0 },
  bifrost_testnet: { reward: 0 },
  calamari_test: { reward: 0.9 },
  calamari: { reward: 0.9 },
  default: { reward: 0 },
};

/** Shares are fractions of the total issuance; inflation is a yearly fraction of it. */
export interface InflationParams {
  /** The drop of the ideal staked share for each parachain auction counted. */
  auctionAdjust: number;
  /**
   * The largest number of auctions counted. For Kusama 60 × 0.005 = 0.3, so the ideal share can
   * fall from 0.75 to 0.45 and no further.
   */
  auctionMax: number;
  /** Above the ideal share, the excess over the floor halves for each further `falloff` of staked share. */
  falloff: number;
  /** At the ideal staked share. */
  maxInflation: number;
  /**
   * The floor mentioned above. With the default values inflation is 0.1 at a staked share of 0.5;
   * at 0.55 the excess of 0.075 has halved, which gives 0.025 + 0.0375 = 0.0625.
   */
  minInflation: number;
  /** The ideal staked share before the auction adjustment. */
  stakeTarget: number;
  /** A fixed yearly issuance in whole tokens. */
  yearlyInflationInTokens?: number;
}

/**
 * The base that the chain entries below spread. With both auction values at 0 the ideal share
 * stays at `stakeTarget`, however many auctions there were.
 */
export const _SUBSTRATE_DEFAULT_INFLATION_PARAMS: Readonly<InflationParams> = {
  auctionAdjust: 0,
  auctionMax: 0,
  falloff: 0.05,
  maxInflation: 0.1,
  minInflation: 0.025,
  stakeTarget: 0.5,
};

/**
 * One object serves both Aleph entries below, so a change here affects the main and the test
 * network. The fractional fields stay because the interface requires them.
 */
const alephInflation = { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, yearlyInflationInTokens: 30000000 };

/**
 * Overrides come after the spread so that they win; placed before it, the defaults would replace
 * them. Unlike the era and distribution tables this one has no `default` key: a slug without an
 * entry reads as undefined, whatever the type says.
 */
export const _KNOWN_CHAIN_INFLATION_PARAMS: Readonly<Record<string, Readonly<InflationParams>>> = {
  aleph: alephInflation,
  alephTest: alephInflation,
  dock_pos: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, stakeTarget: 0.75 },
  kusama: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, auctionAdjust: 0.005, auctionMax: 60, stakeTarget: 0.75 },
  neatcoin: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, stakeTarget: 0.75 },
  nft_mart: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, falloff: 0.04, stakeTarget: 0.6 },
  polkadot: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, stakeTarget: 0.75 },
  vara_network: { ..._SUBSTRATE_DEFAULT_INFLATION_PARAMS, stakeTarget: 0.8 },
};
