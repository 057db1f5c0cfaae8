/*
 * Records in the store that items were shown or closed: the count of each key goes up by one and
 * its time becomes now. The checks in dueContent read these entries, so an item pauses or
 * disappears after the dispatch.
 */
import type { ContentShowHistoryMap } from '@/core/store/records/staticContent';
import {
  updateBannerHistoryData,
  updateConfirmationHistoryData,
  updatePopupHistoryData,
} from '@/core/store/slices/staticContent';
import { dispatch, store } from '@/core/store/store';

function addShowings(history: ContentShowHistoryMap, keys: string[]): ContentShowHistoryMap {
  // Without an entry the count starts at 0, so the first showing gives 1. A key given twice still
  // counts once, as both reads see the old history.
  const added = keys.map((key) => {
    const showTimes = (history[key]?.showTimes ?? 0) + 1;
    return [key, { lastShowTime: Date.now(), showTimes }];
  });
  return { ...history, ...Object.fromEntries(added) };
}

const read = () => store.getState().staticContent;

export function updatePopupHistoryMap(key: string): void {
  dispatch(updatePopupHistoryData(addShowings(read().popupHistoryMap, [key])));
}

export function updateBannerHistoryMap(keys: string[]): void {
  dispatch(updateBannerHistoryData(addShowings(read().bannerHistoryMap, keys)));
}

export function updateConfirmationHistoryMap(key: string): void {
  dispatch(updateConfirmationHistoryData(addShowings(read().confirmationHistoryMap, [key])));
}
