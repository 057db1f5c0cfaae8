import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import { useAppSelector } from '@/core/store/store';
import { getYieldPositionDetail, type YieldPositionDetail } from './getYieldPositionDetail';

/** What an account, or without an address the current one, has in a pool. */
export function useYieldPositionDetail(slug: string, address?: string): YieldPositionDetail {
  const yieldPositions = useAppSelector(({ earning }) => earning.yieldPositions);
  // The records of the pools change often. Long lists need not be redrawn for that.
  const isPoolKnown = useAppSelector(({ earning }) => Object.hasOwn(earning.poolInfoMap, slug));
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  const chains = useGetChainSlugs();
  return getYieldPositionDetail(yieldPositions, slug, {
    address: address ?? currentAddress ?? '',
    chains,
    poolInfoMap: isPoolKnown ? { [slug]: true } : {},
  });
}
