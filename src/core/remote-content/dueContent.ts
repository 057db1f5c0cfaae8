/*
 * Picks from the stored lists what may be shown at a position right now: the first pop-up, the
 * first confirmation, or the banners that fit. The three selectors hand their own test to one
 * shared filter, which looks up the item's showing history, then runs that test, then checks the
 * conditions on balances and stakes. Nothing is written here: lists and histories come from the
 * state passed in.
 */
import { ownValue } from '@/base/ownValue';
import type {
  AppBannerData,
  AppConfirmationData,
  AppPopupData,
  ContentShowHistory,
  ContentShowHistoryMap,
} from '@/core/store/records/staticContent';
import type { RootState } from '@/core/store/store';
import { meetsConditions, type Wealth } from './conditions';
import { checkPopupExistTime, checkPopupVisibleByFrequency, checkPositionParam, getHistoryKey } from './contentRules';

export type ContentState = Wealth & Pick<RootState, 'staticContent'>;

/**
 * With showTimes above 0, banners and confirmations stay away; only pop-ups can come back, by
 * their frequency.
 */
const isNew = ({ showTimes }: ContentShowHistory) => showTimes === 0;

/** The conditions come last: they alone take time. */
function findDue<Item extends AppPopupData | AppBannerData | AppConfirmationData>(
  items: Item[],
  history: ContentShowHistoryMap,
  wealth: Wealth,
  isDue: (item: Item, showings: ContentShowHistory) => boolean,
): Item[] {
  return items.filter((item) => {
    const showings = ownValue(history, getHistoryKey(item));
    return showings !== undefined && isDue(item, showings) && meetsConditions(item.conditions, wealth);
  });
}

export function getDuePopup(position: string, state: ContentState): AppPopupData | undefined {
  const { appPopupData, popupHistoryMap } = state.staticContent;
  const isDue = (popup: AppPopupData, { lastShowTime, showTimes }: ContentShowHistory) =>
    popup.position === position &&
    checkPopupVisibleByFrequency(popup.repeat, lastShowTime, showTimes, popup.repeat_every_x_days);
  // The filter keeps the stored order, and fetchContent sorts pop-ups by priority, so the first
  // match has the lowest number.
  return findDue(appPopupData, popupHistoryMap, state, isDue)[0];
}

/** Without a slug, those for all tokens or pools and those for single ones alike. */
export function getDueBanners(position: string, slug: string, state: ContentState): AppBannerData[] {
  const { appBannerData, bannerHistoryMap } = state.staticContent;
  // The time window is tested on each call, so a banner drops out after its stop_time even without
  // a new download.
  const isDue = (banner: AppBannerData, showings: ContentShowHistory) =>
    banner.position === position &&
    isNew(showings) &&
    checkPopupExistTime(banner.info) &&
    (!slug || checkPositionParam(position, banner.position_params, slug));
  return findDue(appBannerData, bannerHistoryMap, state, isDue);
}

export function getDueConfirmation(position: string, state: ContentState): AppConfirmationData | undefined {
  const { appConfirmationData, confirmationHistoryMap } = state.staticContent;
  const isDue = (confirmation: AppConfirmationData, showings: ContentShowHistory) =>
    confirmation.position === position && isNew(showings);
  // Confirmations aren't sorted on arrival, so the order in which the service sent them decides.
  return findDue(appConfirmationData, confirmationHistoryMap, state, isDue)[0];
}
