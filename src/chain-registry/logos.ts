import slugs from './data/slugs.json';
import { assetPicture, chainPicture, customChainPicture, defaultPicture } from './pictures';

// The store starts from these two at every start of the app, so they are made of the slugs alone.

const sharedCustomPicture = customChainPicture('gos_37cd7c233c');

/** Picture address by chain slug, in the slug's own letter case. */
export const ChainLogoMap: Readonly<Record<string, string>> = {
  default: defaultPicture,
  ...Object.fromEntries(slugs.chains.map((slug) => [slug, chainPicture(slug)])),
  // Two chains that many users have added.
  'custom-Substrate-gosnetwork': sharedCustomPicture,
  'custom-Substrate-gosspectral': sharedCustomPicture,
};

/** Picture address by asset slug in lower case. */
export const AssetLogoMap: Readonly<Record<string, string>> = {
  default: defaultPicture,
  ...Object.fromEntries(slugs.assets.map((slug) => [slug.toLowerCase(), assetPicture(slug)])),
};
