import { useAppSelector } from '@/core/store/store';
import { getYieldGroups, type YieldGroupInfo } from '@/earning/groups/getYieldGroups';
import { isRelatedToAstar } from '@/earning/isRelatedToAstar';
import type { PreviewPools } from './usePreviewPools';

/** The ways to earn with each token, whatever the accounts. */
export function usePreviewYieldGroupInfo(pools: PreviewPools): YieldGroupInfo[] {
  const { assetRegistry, multiChainAssetMap } = useAppSelector((state) => state.assetRegistry);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const priceMap = useAppSelector(({ price }) => price.priceMap);
  return getYieldGroups(
    Object.values(pools).filter(({ group }) => !isRelatedToAstar(group)),
    { assetRegistry, multiChainAssetMap, chainInfoMap, priceMap },
  );
}
