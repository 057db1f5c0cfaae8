/*
 * Keeps NFT items and NFT collections as two separate lists, each with its own action, beside one
 * storeStatus for both.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { NftCollection, NftItem } from '@/core/messages/records/nfts';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface NftState {
  nftItems: NftItem[];
  nftCollections: NftCollection[];
  storeStatus: StoreStatus;
}

const initialState: NftState = {
  nftItems: [],
  nftCollections: [],
  storeStatus: StoreStatus.INIT,
};

/**
 * Fixes the type of the state once; each call below names a field and gets back the reducer for
 * it.
 */
const replace = fieldReplacer<NftState>();

const nft = createSlice({
  name: 'nft',
  initialState,
  reducers: {
    updateNftItems: replace('nftItems'),
    updateNftCollections: replace('nftCollections'),
  },
});

export const { updateNftItems, updateNftCollections } = nft.actions;
export default nft.reducer;
