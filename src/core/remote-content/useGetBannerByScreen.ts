/*
 * Gives a screen its due banners, with the callbacks that dismiss and open them. It subscribes to
 * the slices of state that the choice depends on and leaves the search to useLaterResult, which
 * redoes it some time after a change. Dismissing writes to the history in staticContent, one of
 * these slices, so dismissed banners drop out by themselves.
 */
import { useLaterResult } from '@/core/rendering/useLaterResult';
import type { AppBannerData } from '@/core/store/records/staticContent';
import { useAppSelector } from '@/core/store/store';
import { type ContentState, getDueBanners } from './dueContent';
import { openContentLink } from './openContentLink';
import { updateBannerHistoryMap } from './showings';

/**
 * A single constant, so that the placeholder is the same object in each render.
 */
const none: AppBannerData[] = [];

const findBanners = (
  position: string,
  slug: string,
  accountState: ContentState['accountState'],
  assetRegistry: ContentState['assetRegistry'],
  balance: ContentState['balance'],
  chainStore: ContentState['chainStore'],
  earning: ContentState['earning'],
  staticContent: ContentState['staticContent'],
) => getDueBanners(position, slug, { accountState, assetRegistry, balance, chainStore, earning, staticContent });

/** The banners for a place in the app, and for a token or pool in it. */
export function useGetBannerByScreen(position: string, slug = '') {
  // Each slice is selected by itself: an object built from them in one selector would be new at
  // every call and look like a change.
  const accountState = useAppSelector((state) => state.accountState);
  const assetRegistry = useAppSelector((state) => state.assetRegistry);
  const balance = useAppSelector((state) => state.balance);
  const chainStore = useAppSelector((state) => state.chainStore);
  const earning = useAppSelector((state) => state.earning);
  const staticContent = useAppSelector((state) => state.staticContent);
  // The values must stand in the order of the parameters of findBanners, which gets them by
  // position.
  const banners = useLaterResult(
    findBanners,
    [position, slug, accountState, assetRegistry, balance, chainStore, earning, staticContent],
    none,
  );
  return { banners, dismissBanner: updateBannerHistoryMap, onPressBanner: openContentLink };
}
