import type { AssetHubNftType, RMRK_VER } from '@/base/enums/nft';

export interface NftItem {
  /** Exact decimal text; may exceed a double. */
  id: string;
  chain: string;
  collectionId: string;
  owner: string;
  name?: string;
  image?: string;
  /** Contract NFTs only. */
  type?: 'ERC721' | 'PSP34';
  rmrk_ver?: RMRK_VER;
  /** The id in the contract's own notation (PSP34). */
  onChainOption?: unknown;
  assetHubType?: AssetHubNftType;
}

export interface NftCollection {
  chain: string;
  collectionId: string;
  /** Shown for items without a picture. */
  image?: string;
}

/** What the chain of the item needs to move it. */
export type NftTransferParams =
  | { contractAddress: string; tokenId: number | string; networkKey?: string }
  | { contractAddress: string; onChainOption: unknown; isPsp34: true; networkKey: string }
  | { collectionId: number; itemId: number; networkKey: string; assetHubType?: AssetHubNftType }
  | { remark: string; networkKey: string }
  | Record<string, never>;

export interface NftTransferRequest {
  senderAddress: string;
  networkKey: string;
  recipientAddress: string;
  nftItemName?: string;
  params: NftTransferParams;
  nftItem: NftItem;
}
