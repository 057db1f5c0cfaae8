import { useContext, useEffect, useState } from 'react';
import { DataContext } from '@/core/feeds/DataContext';
import { useRequiredUnlock } from '@/core/lock/useRequiredUnlock';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { fetchYieldPools } from '@/earning/content/useGetEarningPoolData';

export type PreviewPools = Readonly<Record<string, YieldPoolInfo>>;

/** The maker's list of ways to earn, which needs no account. It is fetched once for each visit. */
export function usePreviewPools() {
  const { awaitStores } = useContext(DataContext);
  const [pools, setPools] = useState<PreviewPools>();
  const [hasPrices, setHasPrices] = useState(false);
  const isHeld = useAppSelector(({ accountState }) => !accountState.isNoAccount && accountState.isLocked);
  useRequiredUnlock(isHeld);

  useEffect(() => {
    let isGone = false;
    void fetchYieldPools().then((list) => isGone || setPools(list));
    const show = () => isGone || setHasPrices(true);
    awaitStores(['price']).then(show, show);
    return () => {
      isGone = true;
    };
  }, [awaitStores]);

  return {
    /** Nothing until the list has come, or is known not to come. */
    pools,
    isShown: hasPrices && !isHeld,
  };
}
