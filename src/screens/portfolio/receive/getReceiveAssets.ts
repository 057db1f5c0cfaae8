/*
 * Narrows the asset registry to what one account can receive, by the kind of its address, the
 * chain it is bound to and the token or group asked for.
 */
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { _getMultiChainAsset, _isAssetFungibleToken } from '@/chain-registry/assets';
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { AssetRegistry, ChainAsset, ChainInfoMap } from '@/chain-registry/types';
import { isAddressOfChain } from '@/core/chains/addressKind';

/** What the account can receive: of one token group, or the one token, if the slug names one. */
export function getReceiveAssets(
  { address, originGenesisHash }: WalletAccount,
  assetRegistry: AssetRegistry,
  chainInfoMap: ChainInfoMap,
  tokenGroupSlug = '',
): ChainAsset[] {
  const chainOf = ({ originChain }: ChainAsset) => ownValue(chainInfoMap, originChain);
  const isOwned = (asset: ChainAsset) => isAddressOfChain(address, chainOf(asset));

  // A slug that names one token skips the fungibility and genesis hash tests below, so an ERC-721
  // slug still yields its asset.
  const singleAsset = ownValue(assetRegistry, tokenGroupSlug);
  if (singleAsset) return [singleAsset].filter(isOwned);
  return Object.values(assetRegistry).filter((asset) => {
    const chain = chainOf(asset);
    // For a bound account, an asset whose chain is not in the map is dropped.
    return (
      isOwned(asset) &&
      _isAssetFungibleToken(asset) &&
      (!originGenesisHash || (chain && _getSubstrateGenesisHash(chain) === originGenesisHash)) &&
      (!tokenGroupSlug || _getMultiChainAsset(asset) === tokenGroupSlug)
    );
  });
}
