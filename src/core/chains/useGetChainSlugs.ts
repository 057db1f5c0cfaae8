import { useAppSelector } from '@/core/store/store';
import { getChainSlugs } from './getChainSlugs';

/** The chains that fit the address or, without one, the current account. */
export function useGetChainSlugs(address?: string): string[] {
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { accounts, currentAccount } = useAppSelector(({ accountState }) => accountState);
  return getChainSlugs(chainInfoMap, accounts, currentAccount, address);
}
