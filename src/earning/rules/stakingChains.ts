/**
 * Slugs of chains that stake alike. A chain may be in several groups. The asset hubs count as relay chains: these have
 * moved their staking there.
 */
export const _STAKING_CHAIN_GROUP = {
  relay: [
    'polkadot',
    'kusama',
    'aleph',
    'polkadex',
    'ternoa',
    'alephTest',
    'polkadexTest',
    'westend',
    'kate',
    'edgeware',
    'creditcoin',
    'vara_network',
    'goldberg_testnet',
    'availTuringTest',
    'avail_mainnet',
    'statemint',
    'statemine',
  ],
  para: [
    'moonbeam',
    'moonriver',
    'moonbase',
    'turing',
    'turingStaging',
    'bifrost',
    'bifrost_testnet',
    'calamari_test',
    'calamari',
    'manta_network',
    'polimec',
  ],
  astar: ['astar', 'shiden', 'shibuya'],
  amplitude: ['amplitude', 'amplitude_test', 'kilt', 'kilt_peregrine', 'pendulum', 'krest_network'],
  kilt: ['kilt', 'kilt_peregrine'],
  nominationPool: [
    'polkadot',
    'kusama',
    'westend',
    'alephTest',
    'aleph',
    'kate',
    'vara_network',
    'goldberg_testnet',
    'availTuringTest',
    'avail_mainnet',
    'statemint',
    'statemine',
  ],
  bifrost: ['bifrost', 'bifrost_testnet'],
  aleph: ['aleph', 'alephTest'],
  ternoa: ['ternoa'],
  liquidStaking: ['bifrost_dot', 'acala', 'parallel', 'moonbeam'],
  lending: ['interlay'],
  krest_network: ['krest_network'],
  manta: ['manta_network'],
} as const satisfies Record<string, readonly string[]>;

/**
 * Stands apart from the groups above, so isInStakingGroup can't be asked for it. Each of these
 * slugs is also in the relay and nominationPool groups, and a chain added here doesn't join those
 * by itself.
 */
export const _UPDATED_RUNTIME_STAKING_GROUP: readonly string[] = [
  'kusama',
  'polkadot',
  'westend',
  'availTuringTest',
  'avail_mainnet',
];

/**
 * The constant lists are typed by their exact slugs, and includes would accept no other text; the
 * cast lets any chain be asked for. An unknown slug gives false, and the match is exact, capitals
 * included. As groups overlap, 'kilt' is true for both 'kilt' and 'amplitude', so callers that
 * test several groups depend on their order.
 */
export const isInStakingGroup = (group: keyof typeof _STAKING_CHAIN_GROUP, chain: string): boolean =>
  (_STAKING_CHAIN_GROUP[group] as readonly string[]).includes(chain);

/** Eras of rewards that are looked at. */
export const MaxEraRewardPointsEras = 14;
export const MANTA_VALIDATOR_POINTS_PER_BLOCK = 20;
export const MANTA_MIN_DELEGATION = 500;
