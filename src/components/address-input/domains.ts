/** On-chain names that stand for addresses. */

export const ENS_SUFFIX = '.eth';
export const TZERO_ID_SUFFIX = '.tzero';
export const AZERO_ID_SUFFIX = '.azero';
export const SUPPORTED_DOMAIN_SUFFIX: readonly string[] = [ENS_SUFFIX, TZERO_ID_SUFFIX, AZERO_ID_SUFFIX];

/** Slugs of the chains whose names the engine looks up. */
export const CHAINS_SUPPORTED_DOMAIN: readonly string[] = ['aleph', 'alephTest'];

/** The contracts of the name service on these chains. */
export const AZERO_DOMAIN_CONTRACTS: readonly string[] = [
  '5FsB91tXSEuMj6akzdPczAtmBaVKToqHmtAwSUzXh49AYzaD',
  '5CTQBfBC9SfdrCDBJdfLiyW2pg9z5W6C6Es8sK313BLnFgDf',
];

export const isAzeroDomain = (text: string): boolean =>
  text.includes(AZERO_ID_SUFFIX) || text.includes(TZERO_ID_SUFFIX);
