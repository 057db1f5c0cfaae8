/** Services with data about NFTs, IPFS gateways, and the chains whose NFTs are known. */

export const SINGULAR_V1_ENDPOINT = 'https://singular.example/api/account-rmrk1/';
/**
 * The version 1 account path names its version and this one does not, so neither can be built from
 * the other by changing a digit.
 */
export const SINGULAR_V2_ENDPOINT = 'https://singular.example/api/account/';
export const SINGULAR_V1_COLLECTION_ENDPOINT = 'https://singular.example/api/rmrk1/collection/';
export const SINGULAR_V2_COLLECTION_ENDPOINT = 'https://singular.example/api/rmrk2/collection/';
export const KANARIA_ENDPOINT = 'https://kanaria.example/api/rmrk2/';
export const KANARIA_EXTERNAL_SERVER = 'https://kanaria.example/catalogue/';
export const BIT_COUNTRY_IPFS_SERVER = 'https://ipfs.bit-country.example/';
/**
 * There is no slash at the end here, unlike the server address above, so an appended path has to
 * bring its own.
 */
export const BIT_AVATAR_API = 'https://avatar.bit-country.example/v1';
export const BIT_COUNTRY_LAND_ESTATE_METADATA_API = 'https://bit-country.example/metadata/landTokenUriPioneer';
export const BIT_COUNTRY_THUMBNAIL_RESOLVER =
  'https://images.bit-country.example/ddftctzph/image/upload/c_scale,q_100,w_250/production-ipfs/asset/';
/**
 * A GraphQL service answers at one address; what is wanted goes into the query, not into the path.
 */
export const VARA_SCAN_ENDPOINT = 'https://scan.vara.example/graphql';
export const UNIQUE_SCAN_ENDPOINT = 'https://scan.unique.example/v1/graphql';
export const QUARTZ_SCAN_ENDPOINT = 'https://scan.quartz.example/v1/graphql';
export const OPAL_SCAN_ENDPOINT = 'https://scan.opal.example/v1/graphql';

// IPFS gateways: a content id follows directly. Two services have ended, and public ones stand in under their names.
export const RMRK_PINATA_SERVER = 'https://ipfs.rmrk.example/ipfs/';
export const IPFS2_RMRK = 'https://ipfs2.rmrk.example/ipfs/';
export const UNIQUE_IPFS_GATEWAY = 'https://ipfs.unique.example/ipfs/';
/**
 * Same address as IPFS_IO, so falling back from one to the other asks the same gateway twice.
 */
export const CLOUDFLARE_PINATA_SERVER = 'https://ipfs.io/ipfs/';
export const CF_IPFS_GATEWAY = 'https://cf-ipfs.com/ipfs/';
export const PINATA_IPFS_GATEWAY = 'https://gateway.pinata.cloud/ipfs/';
/**
 * Same address as DWEB_LINK; the two don't count as separate fallbacks.
 */
export const NFT_STORAGE_GATEWAY = 'https://dweb.link/ipfs/';
export const IPFS_W3S_LINK = 'https://w3s.link/ipfs/';
/**
 * A second name for the same value, so a change to IPFS_W3S_LINK reaches both.
 */
export const W3S_IPFS = IPFS_W3S_LINK;
export const GATEWAY_IPFS_IO = 'https://gateway.ipfs.io/ipfs/';
export const IPFS_IO = 'https://ipfs.io/ipfs/';
export const DWEB_LINK = 'https://dweb.link/ipfs/';
export const IPFS_GATEWAY_4EVERLAND = 'https://4everland.io/ipfs/';
export const IPFS_FLEEK = 'https://ipfs.fleek.co/ipfs/';
export const IPFS_ETH_ARAGON = 'https://ipfs.eth.aragon.network/ipfs/';
/** The maker's own gateway; until a build names it, a public one. */
export const QUILLET_IPFS: string = process.env.EXPO_PUBLIC_IPFS_GATEWAY || IPFS_IO;

/**
 * The const assertion keeps each value as a literal type, from which a union of the chain keys can
 * be derived.
 */
export const SUPPORTED_NFT_NETWORKS = {
  karura: 'karura',
  acala: 'acala',
  kusama: 'kusama',
  statemine: 'statemine',
  unique_network: 'unique_network',
  quartz: 'quartz',
  bitcountry: 'bitcountry',
  pioneer: 'pioneer',
} as const;

/**
 * The same six chains appear in SUPPORTED_TRANSFER_EVM_CHAIN and TRANSFER_CHAIN_ID; a chain added
 * to one has to be added to the others to keep them in step.
 */
export const SUPPORTED_TRANSFER_EVM_CHAIN_NAME = {
  moonbeam: 'moonbeam',
  moonbase: 'moonbase',
  astarEvm: 'astarEvm',
  moonriver: 'moonriver',
  shiden: 'shiden',
  shibuya: 'shibuya',
} as const;

/**
 * Typed as plain strings, so that includes() accepts an arbitrary network key.
 */
export const SUPPORTED_TRANSFER_EVM_CHAIN: readonly string[] = [
  'moonbase',
  'moonbeam',
  'moonriver',
  'astarEvm',
  'shiden',
  'shibuya',
];

/** EVM chain ids. */
export const TRANSFER_CHAIN_ID = {
  moonbase: 1287,
  moonbeam: 1284,
  moonriver: 1285,
  astarEvm: 592,
  shiden: 336,
  shibuya: 81,
} as const;

/**
 * Compare network keys with the values, not the property names: uniqueNft stands for
 * "unique_network".
 */
export const SUPPORTED_TRANSFER_SUBSTRATE_CHAIN_NAME = {
  statemine: 'statemine',
  acala: 'acala',
  karura: 'karura',
  kusama: 'kusama',
  uniqueNft: 'unique_network',
  quartz: 'quartz',
  opal: 'opal',
  statemint: 'statemint',
  bitcountry: 'bitcountry',
  pioneer: 'pioneer',
} as const;
