/*
 * Downloads the lists of pop-ups, banners and confirmations, keeps the well-formed items and
 * stores them with their showing histories. The three downloads run side by side and none may
 * reject, or the store isn't touched at all. Pop-ups and banners are narrowed to those for mobile
 * within their time window and put in order of priority; confirmations are stored in the order
 * received.
 */
import { fetchPublished } from '@/base/fetchPublished';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { getStaticContentByDevMode } from '@/core/devMode';
import type { AppBannerData, AppPopupData, ContentShowHistoryMap } from '@/core/store/records/staticContent';
import * as staticContent from '@/core/store/slices/staticContent';
import { dispatch, store } from '@/core/store/store';
import { checkPopupExistTime, getHistoryKey } from './contentRules';
import { readBanners, readConfirmations, readPopups } from './readContent';

const variant = getStaticContentByDevMode();

const fetchList = (kind: 'popup' | 'banner' | 'confirmation'): Promise<unknown> =>
  fetchPublished(`${STATIC_DATA_DOMAIN}/app-${kind}s/${variant}.json`).catch((error: unknown) => {
    // A web page came in place of this list: the other lists are still valid.
    if (error instanceof SyntaxError) return null;
    // Any other error rejects the Promise.all in fetchContent, which then ends before its first
    // dispatch.
    throw error;
  });

function chooseForPhones<Item extends AppPopupData | AppBannerData>(items: Item[]): Item[] {
  // An item without a numeric priority goes behind those that have one.
  const rank = ({ priority }: Item) => (typeof priority === 'number' ? priority : Infinity);
  // Infinity minus Infinity is NaN, so equal ranks return 0 outright. The filter has made a new
  // array by then, so sorting leaves the given one as it was.
  return items
    .filter(({ info }) => checkPopupExistTime(info) && info.platforms.includes('mobile'))
    .sort((one, other) => (rank(one) === rank(other) ? 0 : rank(one) - rank(other)));
}

/** Nothing counts as due without an entry. */
function addNewItems(
  history: ContentShowHistoryMap,
  items: { position: string; id: string | number }[],
): ContentShowHistoryMap {
  const entries = items.map((item) => [getHistoryKey(item), { lastShowTime: 0, showTimes: 0 }]);
  // The stored entries come last and win over the fresh zeros: an item seen twice keeps its 2 when
  // the service sends it again.
  return { ...Object.fromEntries(entries), ...history };
}

/** Asks once a start for what the service has to say. After a failure the previous lists stay. */
export async function fetchContent(): Promise<void> {
  const [popupList, bannerList, confirmationList] = await Promise.all([
    fetchList('popup'),
    fetchList('banner'),
    fetchList('confirmation'),
  ]);
  // Read after the await: showings recorded during the download would be lost if older maps were
  // written back.
  const { popupHistoryMap, bannerHistoryMap, confirmationHistoryMap } = store.getState().staticContent;

  if (!Array.isArray(popupList)) return;
  const popups = readPopups(popupList);
  dispatch(staticContent.updateAppPopupData(chooseForPhones(popups)));
  dispatch(staticContent.updatePopupHistoryData(addNewItems(popupHistoryMap, popups)));

  if (!Array.isArray(bannerList)) return;
  const banners = readBanners(bannerList);
  dispatch(staticContent.updateAppBannerData(chooseForPhones(banners)));
  dispatch(staticContent.updateBannerHistoryData(addNewItems(bannerHistoryMap, banners)));

  if (!Array.isArray(confirmationList)) return;
  const confirmations = readConfirmations(confirmationList);
  dispatch(staticContent.updateAppConfirmationData(confirmations));
  dispatch(staticContent.updateConfirmationHistoryData(addNewItems(confirmationHistoryMap, confirmations)));
}
