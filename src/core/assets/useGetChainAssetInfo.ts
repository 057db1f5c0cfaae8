/*
 * Selects one asset record from the store by slug; without a slug the result is normally
 * undefined.
 */
import { ownValue } from '@/base/ownValue';
import type { ChainAsset } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

export const useGetChainAssetInfo = (slug = ''): ChainAsset | undefined =>
  useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, slug));
