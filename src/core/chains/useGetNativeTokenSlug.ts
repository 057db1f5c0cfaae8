/*
 * Selects the slug of a chain's native token from two slices of the store at once.
 */
import { ALL_KEY } from '@/base/constants';
import { ownValue } from '@/base/ownValue';
import { useAppSelector } from '@/core/store/store';
import { getNativeTokenSlug } from './getNativeTokenSlug';

/** "" for no chain, for an unknown one and for "all". */
export const useGetNativeTokenSlug = (chainSlug: string): string =>
  useAppSelector(({ assetRegistry, chainStore }) => {
    // The key for all chains is ruled out before the lookup, so it never counts as a slug.
    const chain = chainSlug === ALL_KEY ? undefined : ownValue(chainStore.chainInfoMap, chainSlug);
    return chain ? getNativeTokenSlug(chain, assetRegistry.assetRegistry) : '';
  });
