import { _isCustomAsset } from '@/chain-registry/keys';
import { _AssetType, _CUSTOM_PREFIX, _SMART_CONTRACT_STANDARDS, type ChainAsset } from '@/chain-registry/types';
import type {
  ContractAssetType,
  UpdateAssetSettingRequest,
  ValidateAssetRequest,
} from '@/core/messages/records/chains';
import { canonicalAddress } from '../keyring/addresses';
import type { NetworkMaps } from './networkMaps';

// As with the chains: the maps after the change, or null when it cannot be made.

const withVisible = (maps: NetworkMaps, slugs: readonly string[], visible: boolean): NetworkMaps => ({
  ...maps,
  assetSettingMap: { ...maps.assetSettingMap, ...Object.fromEntries(slugs.map((slug) => [slug, { visible }])) },
});

export const findNativeToken = ({ assetRegistry }: NetworkMaps, chain: string): ChainAsset | undefined =>
  Object.values(assetRegistry).find(
    ({ originChain, assetType }) => originChain === chain && assetType === _AssetType.NATIVE,
  );

/** Shows or hides a token. A link that names only a chain sends no token: then there is nothing to do. */
export function withTokenSetting(maps: NetworkMaps, request: UpdateAssetSettingRequest): NetworkMaps | null {
  const { tokenSlug, assetSetting, autoEnableNativeToken } = request;
  if (!tokenSlug) return maps;
  const token = Object.hasOwn(maps.assetRegistry, tokenSlug) ? maps.assetRegistry[tokenSlug] : undefined;
  if (!token) return null;
  const native = autoEnableNativeToken ? findNativeToken(maps, token.originChain) : undefined;
  const changed = withVisible(maps, [tokenSlug], assetSetting.visible);
  return native ? withVisible(changed, [native.slug], true) : changed;
}

const contractOf = ({ metadata }: ChainAsset) => canonicalAddress(metadata?.contractAddress ?? '');

/** The stored token of a contract, however its address was written. */
export function findContractToken(
  { assetRegistry }: NetworkMaps,
  { contractAddress, originChain, type }: ValidateAssetRequest,
): ChainAsset | undefined {
  const wanted = canonicalAddress(contractAddress);
  return Object.values(assetRegistry).find(
    (asset) => asset.originChain === originChain && asset.assetType === type && contractOf(asset) === wanted,
  );
}

const isContractType = (type: _AssetType): type is ContractAssetType => _SMART_CONTRACT_STANDARDS.includes(type);

/** Adds a token of the user's own and shows it, or replaces the record of a known one. */
export function withToken(maps: NetworkMaps, asset: ChainAsset): NetworkMaps | null {
  const { originChain, assetType: type, symbol, metadata } = asset;
  const known = Object.hasOwn(maps.assetRegistry, asset.slug);
  if (known) return { ...maps, assetRegistry: { ...maps.assetRegistry, [asset.slug]: asset } };

  const contractAddress = metadata?.contractAddress;
  if (!contractAddress || !isContractType(type) || !Object.hasOwn(maps.chainInfoMap, originChain)) return null;
  const same = findContractToken(maps, { contractAddress, originChain, type });
  if (same) return maps.assetSettingMap[same.slug]?.visible ? maps : withVisible(maps, [same.slug], true);

  const slug = `${_CUSTOM_PREFIX}${originChain}-${type}-${symbol}-${contractAddress}`;
  const added = { ...maps, assetRegistry: { ...maps.assetRegistry, [slug]: { ...asset, slug } } };
  return withVisible(added, [slug], true);
}

/** Deletes a token that the user has added. A chain's own currency goes with its chain only. */
export function withoutToken(maps: NetworkMaps, slug: string): NetworkMaps | null {
  const token = Object.hasOwn(maps.assetRegistry, slug) ? maps.assetRegistry[slug] : undefined;
  if (!token || !_isCustomAsset(slug) || token.assetType === _AssetType.NATIVE) return null;
  const { [slug]: _asset, ...assetRegistry } = maps.assetRegistry;
  const { [slug]: _setting, ...assetSettingMap } = maps.assetSettingMap;
  return { ...maps, assetRegistry, assetSettingMap };
}
