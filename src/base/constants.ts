// Accounts and networks

/** Address of the pseudo account that stands for all accounts together. */
export const ALL_ACCOUNT_KEY = 'ALL';
export const ALL_NETWORK_KEY = 'all';
export const ALL_GENESIS_HASH = null;
/** The all-chains or all-types choice of filters and selectors. */
export const ALL_KEY = 'all';

/** The SS58 prefix of addresses that belong to no chain in particular. */
export const GENERIC_PREFIX = 42;

export const SUBSTRATE_ACCOUNT_TYPE = 'sr25519';
export const EVM_ACCOUNT_TYPE = 'ethereum';
export const BITCOIN_TYPE = 'bitcoin';
/** Taken when a list of requested account kinds yields no key type. */
export const DEFAULT_ACCOUNT_TYPES = [SUBSTRATE_ACCOUNT_TYPE, EVM_ACCOUNT_TYPE] as const;

/** Chains that are not asked for their Substrate features. */
export const IGNORE_GET_SUBSTRATE_FEATURES_LIST: readonly string[] = [
  'astarEvm',
  'ethereum',
  'ethereum_goerli',
  'binance',
  'binance_test',
  'boba_rinkeby',
  'boba',
  'bobabase',
  'bobabeam',
];
/** Chains excluded from QR signing. */
export const IGNORE_QR_SIGNER: readonly string[] = [];

// Transfers and fees

export const XCM_MIN_AMOUNT_RATIO = 1.2;
export const XCM_FEE_RATIO = 2;
export const GAS_PRICE_RATIO = 1.02;
export const NETWORK_MULTI_GAS_FEE: readonly string[] = ['*'];

// NFTs

export const ORDINAL_COLLECTION = '__Ordinal__';
export const ORDINAL_METHODS: readonly string[] = ['drc-20', 'pol-20'];

/** The Substrate chains without wasm contracts on which an NFT can be sent. */
export const SUPPORTED_TRANSFER_CHAIN_NAME = {
  statemine: 'statemine',
  acala: 'acala',
  karura: 'karura',
  kusama: 'kusama',
  unique_network: 'unique_network',
  quartz: 'quartz',
  opal: 'opal',
  statemint: 'statemint',
  bitcountry: 'bitcountry',
  pioneer: 'pioneer',
} as const;
export const SUPPORTED_TRANSFER_SUBSTRATE_CHAIN: readonly string[] = Object.values(SUPPORTED_TRANSFER_CHAIN_NAME);

// Staking

/** A text, not a number. */
export const MAX_NOMINATIONS = '16';

/** The recommended nomination pool of each chain. */
export const PREDEFINED_STAKING_POOL: Readonly<Record<string, number>> = {
  kusama: 80,
  polkadot: 39,
  vara_network: 62,
  aleph: 82,
  availTuringTest: 11,
};

/** The recommended pools of each chain, the best first. */
export const PREDEFINED_EARNING_POOL: Readonly<Record<string, readonly number[]>> = {
  polkadot: [39],
  kusama: [80],
  vara_network: [62, 29, 50],
  aleph: [82],
  availTuringTest: [11],
};

/** Chains by the kind of their staking. */
export const CHAIN_TYPE_MAP = {
  relay: [
    'polkadot',
    'kusama',
    'aleph',
    'alephTest',
    'westend',
    'polkadex',
    'polkadexTest',
    'ternoa',
    'ternoa_alphanet',
  ],
  para: [
    'moonbeam',
    'moonbase',
    'moonriver',
    'turing',
    'turingStaging',
    'bifrost',
    'bifrost_testnet',
    'calamari',
    'calamari_test',
  ],
  astar: ['astar', 'shiden', 'shibuya'],
  amplitude: ['amplitude', 'amplitude_test', 'kilt', 'kilt_peregrine'],
} as const satisfies Record<string, readonly string[]>;

// Storage keys

export const LANGUAGE = 'current-language';
export const CURRENCY = 'current-currency';

// Layout and timing

/** Without the bottom inset. */
export const BOTTOM_BAR_HEIGHT = 60;
export const BUTTON_ACTIVE_OPACITY = 0.5;
export const ALLOW_FONT_SCALING = false;
/** The wait after a modal or screen has changed before the next step, such as focusing a field (ms). */
export const HIDE_MODAL_DURATION = 1000;
export const CELL_COUNT = 6;
export const LOGO_SIZE = { token: 40, badge: 16 } as const;
/** A web view of this Chrome version or an older one needs an update. */
export const WEBVIEW_ANDROID_SYSTEM_MIN_VERSION = 73;

export const regex = { httpProtocol: /^http:\/\// };

export enum BitLengthOption {
  CHAIN_SPEC = 128,
  NORMAL_NUMBERS = 32,
}
