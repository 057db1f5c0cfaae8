import type { AssetMetadata } from './types';
import { _AssetType, _CUSTOM_PREFIX } from './types';

const assetTypes = new Set<string>(Object.values(_AssetType));

/** An empty slug stands for a chain that is not yet added: it counts as custom. */
export function _isCustomChain(chainSlug: string): boolean {
  return chainSlug === '' || chainSlug.startsWith(_CUSTOM_PREFIX);
}

/** An empty slug stands for a token that is not yet added: it counts as custom. */
export function _isCustomAsset(assetSlug: string): boolean {
  return assetSlug === '' || assetSlug.startsWith(_CUSTOM_PREFIX);
}

export function _isCustomProvider(providerKey: string): boolean {
  return providerKey.startsWith(_CUSTOM_PREFIX);
}

export function _isNativeTokenBySlug(assetSlug: string): boolean {
  return assetSlug.includes(_AssetType.NATIVE);
}

/**
 * The chain slug inside an asset slug. Built-in chain slugs hold no "-"; those of user-added chains do, and then
 * the asset type marks where the chain slug ends.
 */
export function _getOriginChainOfAsset(assetSlug: string): string {
  const [first = '', ...rest] = assetSlug.split('-');
  if (!assetSlug.startsWith(_CUSTOM_PREFIX)) return first;
  if (rest[0] !== first) return rest[0] ?? '';
  const typeIndex = rest.findIndex((piece) => assetTypes.has(piece));
  return rest.slice(0, typeIndex).join('-');
}

export function _parseAssetRefKey(srcAsset: string, destAsset: string): string {
  return `${srcAsset}___${destAsset}`;
}

/** `count` is the number of custom endpoints that the chain already has. */
export function _generateCustomProviderKey(count: number): string {
  return `${_CUSTOM_PREFIX}provider-${count}`;
}

export function _parseMetadataForSmartContractAsset(contractAddress: string): AssetMetadata {
  return { contractAddress };
}
