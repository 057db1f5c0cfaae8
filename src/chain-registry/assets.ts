import { _MANTA_ZK_CHAIN_GROUP, _ZK_ASSET_PREFIX } from './constants';
import { _isCustomAsset, _parseAssetRefKey } from './keys';
import type { AssetRef, ChainAsset, MultiChainAsset } from './types';
import { _AssetRefPath, _AssetType, _SMART_CONTRACT_STANDARDS } from './types';

type MaybeAsset = ChainAsset | null | undefined;

export function _getAssetName(asset: MaybeAsset): string {
  return asset?.name || '';
}

export function _getAssetSymbol(asset: MaybeAsset): string {
  return asset?.symbol || '';
}

export function _getAssetDecimals(asset: MaybeAsset): number {
  return asset?.decimals || 0;
}

export function _getAssetOriginChain(asset: MaybeAsset): string {
  return asset?.originChain || '';
}

export function _getAssetPriceId(asset: MaybeAsset): string {
  return asset?.priceId || '';
}

export function _getMultiChainAsset(asset: MaybeAsset): string {
  return asset?.multiChainAsset || '';
}

export function _getTokenMinAmount(asset: ChainAsset): string {
  return asset.minAmount || '0';
}

export function _getContractAddressOfToken(asset: ChainAsset): string {
  return asset.metadata?.contractAddress || '';
}

export function _getTokenOnChainAssetId(asset: ChainAsset): string {
  return asset.metadata?.assetId || '-1';
}

export function _getXcmAssetId(asset: ChainAsset): string {
  return _getTokenOnChainAssetId(asset);
}

export function _getXcmAssetType(asset: ChainAsset): string {
  return asset.metadata?.assetType || '';
}

export function _getTokenOnChainInfo(asset: ChainAsset): unknown {
  return asset.metadata?.onChainInfo;
}

export function _getXcmAssetMultilocation(asset: ChainAsset): unknown {
  return asset.metadata?.multilocation;
}

export function _isAssetValuable(asset: ChainAsset): boolean {
  return asset.hasValue;
}

export function _isNativeToken(asset: ChainAsset): boolean {
  return asset.assetType === _AssetType.NATIVE;
}

export function _isLocalToken(asset: ChainAsset): boolean {
  return asset.assetType === _AssetType.LOCAL;
}

/** Types outside the enumeration count as fungible. */
export function _isAssetFungibleToken(asset: ChainAsset): boolean {
  return !_isAssetSmartContractNft(asset) && asset.assetType !== _AssetType.UNKNOWN;
}

export function _isSmartContractToken(asset: ChainAsset): boolean {
  return _SMART_CONTRACT_STANDARDS.includes(asset.assetType);
}

export function _isTokenEvmSmartContract(asset: ChainAsset): boolean {
  return asset.assetType === _AssetType.ERC20 || asset.assetType === _AssetType.ERC721;
}

export function _isTokenWasmSmartContract(asset: ChainAsset): boolean {
  return asset.assetType === _AssetType.PSP22 || asset.assetType === _AssetType.PSP34;
}

export function _isAssetSmartContractNft(asset: ChainAsset): boolean {
  return asset.assetType === _AssetType.PSP34 || asset.assetType === _AssetType.ERC721;
}

export function _isNativeTokenTransferredByEvm(asset: ChainAsset): boolean {
  return !asset.metadata?.disableEvmTransfer;
}

export function _isTokenTransferredByEvm(asset: ChainAsset): boolean {
  return _getContractAddressOfToken(asset) !== '' || (_isNativeToken(asset) && _isNativeTokenTransferredByEvm(asset));
}

export function _isBridgedToken(asset: ChainAsset): boolean | undefined {
  return asset.metadata?.isBridged;
}

export function _isAssetCanPayTxFee(asset: ChainAsset): boolean {
  return asset.metadata?.canPayTxFee ?? false;
}

export function _isAssetAutoEnable(asset: ChainAsset): boolean {
  return Boolean(asset.metadata?.autoEnable);
}

/** A shielded (zero-knowledge) asset. */
export function _isMantaZkAsset(asset: ChainAsset): boolean {
  return _MANTA_ZK_CHAIN_GROUP.includes(asset.originChain) && asset.symbol.startsWith(_ZK_ASSET_PREFIX);
}

const isEthereumAddress = (address: string) => /^0x[\da-f]{40}$/i.test(address);

/** Ethereum addresses are compared without regard to letter case, all others character for character. */
export function _isEqualContractAddress(first: string, second: string): boolean {
  return isEthereumAddress(first) && isEthereumAddress(second)
    ? first.toLowerCase() === second.toLowerCase()
    : first === second;
}

export function _isEqualSmartContractAsset(first: ChainAsset, second: ChainAsset): boolean {
  const [firstAddress, secondAddress] = [_getContractAddressOfToken(first), _getContractAddressOfToken(second)];
  return (
    firstAddress !== '' &&
    secondAddress !== '' &&
    _isEqualContractAddress(firstAddress, secondAddress) &&
    first.assetType === second.assetType &&
    first.originChain === second.originChain
  );
}

export function _getCustomAssets(assetRegistry: Record<string, ChainAsset>): Record<string, ChainAsset> {
  const customAssets = Object.values(assetRegistry).filter(({ slug }) => _isCustomAsset(slug));
  return Object.fromEntries(customAssets.map((asset) => [asset.slug, asset]));
}

export function _isXcmPathSupported(
  srcAsset: string,
  destAsset: string,
  assetRefMap: Record<string, AssetRef>,
): boolean {
  return assetRefMap[_parseAssetRefKey(srcAsset, destAsset)]?.path === _AssetRefPath.XCM;
}

export function _getMultiChainAssetPriceId(group: MultiChainAsset | null | undefined): string {
  return group?.priceId || '';
}

export function _getMultiChainAssetSymbol(group: MultiChainAsset): string {
  return group.symbol;
}
