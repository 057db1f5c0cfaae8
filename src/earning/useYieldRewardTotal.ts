import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import { useAppSelector } from '@/core/store/store';
import { getYieldRewardTotal } from './getYieldRewardTotal';

/** What the current account can claim from a pool. */
export function useYieldRewardTotal(slug: string): string | undefined {
  const chains = useGetChainSlugs();
  const accountState = useAppSelector((state) => state.accountState);
  const earning = useAppSelector((state) => state.earning);
  return getYieldRewardTotal(slug, chains, { accountState, earning });
}
