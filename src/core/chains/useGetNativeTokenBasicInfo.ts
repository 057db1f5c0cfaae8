/*
 * Joins the chain's info with the asset registry to get its native token unit, and follows changes
 * of either in the store.
 */
import { useAppSelector } from '@/core/store/store';
import { getNativeTokenUnit, type TokenUnit } from './getNativeTokenUnit';
import { useFetchChainInfo } from './useFetchChainInfo';

/** Symbol and decimals of the chain's own coin. */
export function useGetNativeTokenBasicInfo(chainSlug?: string): TokenUnit {
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  return getNativeTokenUnit(useFetchChainInfo(chainSlug), assetRegistry);
}
