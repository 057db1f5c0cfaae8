/*
 * Keeps the popups, banners and confirmations that the app shows as content, and next to each list
 * a map with the history of its showing. The six fields have an action each and share one
 * storeStatus. Lists and histories are stored side by side without being matched here, so a reader
 * that wants to leave out content already shown has to combine the two.
 */
import { createSlice } from '@reduxjs/toolkit';
import type {
  AppBannerData,
  AppConfirmationData,
  AppPopupData,
  ContentShowHistoryMap,
} from '@/core/store/records/staticContent';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface StaticContentState {
  appPopupData: AppPopupData[];
  appConfirmationData: AppConfirmationData[];
  appBannerData: AppBannerData[];
  popupHistoryMap: ContentShowHistoryMap;
  bannerHistoryMap: ContentShowHistoryMap;
  confirmationHistoryMap: ContentShowHistoryMap;
  storeStatus: StoreStatus;
}

const initialState: StaticContentState = {
  appPopupData: [],
  appConfirmationData: [],
  appBannerData: [],
  popupHistoryMap: {},
  bannerHistoryMap: {},
  confirmationHistoryMap: {},
  storeStatus: StoreStatus.INIT,
};

/**
 * Bound to this state's type, it turns a field name into the reducer for that field.
 */
const replace = fieldReplacer<StaticContentState>();

const staticContent = createSlice({
  name: 'staticContent',
  initialState,
  reducers: {
    updateAppPopupData: replace('appPopupData'),
    updateAppBannerData: replace('appBannerData'),
    updateAppConfirmationData: replace('appConfirmationData'),
    updatePopupHistoryData: replace('popupHistoryMap'),
    updateBannerHistoryData: replace('bannerHistoryMap'),
    updateConfirmationHistoryData: replace('confirmationHistoryMap'),
  },
});

export const {
  updateAppPopupData,
  updateAppBannerData,
  updateAppConfirmationData,
  updatePopupHistoryData,
  updateBannerHistoryData,
  updateConfirmationHistoryData,
} = staticContent.actions;
export default staticContent.reducer;
