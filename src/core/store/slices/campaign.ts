/*
 * Mirrors the campaign banners as one list. `updateBanner` takes the full list, not a single
 * banner: those missing from the payload disappear, and an empty list clears them all.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { CampaignBanner } from '@/core/messages/records/campaigns';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface CampaignState {
  /** Those that the user has not dealt with yet. */
  banners: CampaignBanner[];
  storeStatus: StoreStatus;
}

const initialState: CampaignState = {
  banners: [],
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<CampaignState>();

const campaign = createSlice({
  name: 'campaign',
  initialState,
  reducers: {
    updateBanner: replace('banners'),
  },
});

export const { updateBanner } = campaign.actions;
export default campaign.reducer;
