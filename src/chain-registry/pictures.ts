import { chainListAssets } from './settings';

const pictures = `${chainListAssets.development}/assets`;

// File names are the keys in lower case; no two keys differ in case only.
export const chainPicture = (chainSlug: string) => `${pictures}/chains/${chainSlug.toLowerCase()}.png`;
export const assetPicture = (assetSlug: string) => `${pictures}/chain-assets/${assetSlug.toLowerCase()}.png`;
export const groupPicture = (groupSlug: string) => `${pictures}/multi-chain-assets/${groupSlug.toLowerCase()}.png`;
export const customChainPicture = (name: string) => `${pictures}/custom-chains/${name}.png`;
export const defaultPicture = `${pictures}/default.png`;
