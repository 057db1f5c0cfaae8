import { _NFT_CHAIN_GROUP } from '@/chain-registry/constants';
import type { NftItem, NftTransferParams } from '@/core/messages/records/nfts';

const { acala, karura, bitcountry, rmrk, statemine, statemint, unique_network, vara } = _NFT_CHAIN_GROUP;
const numbered = [acala, karura, bitcountry, statemine, statemint, unique_network].flat();
const assetHubs = [statemine, statemint].flat();

const isWhole = (id: string): boolean => /^\d+$/.test(id);

/**
 * What the item's chain needs to move it; null for an item whose id is not what the chain counts by: another one would
 * be sent. Long numbers lose digits here, so the engine reads them from the item itself.
 */
export function nftParamsHandler(item: NftItem): NftTransferParams | null {
  const { id, collectionId, chain: networkKey, type, onChainOption, rmrk_ver, assetHubType } = item;
  if (type === 'ERC721') return isWhole(id) ? { contractAddress: collectionId, tokenId: Number(id) } : null;
  if (type === 'PSP34') return { contractAddress: collectionId, onChainOption, isPsp34: true, networkKey };
  if (numbered.includes(networkKey)) {
    if (!isWhole(id) || !isWhole(collectionId)) return null;
    const params = { collectionId: Number(collectionId), itemId: Number(id), networkKey };
    return assetHubs.includes(networkKey) ? { ...params, assetHubType } : params;
  }
  if (rmrk.includes(networkKey)) return rmrk_ver ? { remark: `RMRK::SEND::${rmrk_ver}::${id}::`, networkKey } : {};
  if (vara.includes(networkKey)) return { contractAddress: collectionId, tokenId: id, networkKey };
  return {};
}
