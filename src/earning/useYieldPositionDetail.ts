import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import { useAppSelector } from '@/core/store/store';
import { getYieldPositionDetail, type YieldPositionDetail } from './getYieldPositionDetail';

/** What an account, or without an address the current one, has in a pool. */
export function useYieldPositionDetail(slug: string, address?: string): YieldPositionDetail {
  const { poolInfoMap, yieldPositions } = useAppSelector(({ earning }) => earning);
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  const chains = useGetChainSlugs();
  return getYieldPositionDetail(yieldPositions, slug, {
    address: address ?? currentAddress ?? '',
    chains,
    poolInfoMap,
  });
}
