import { useAppSelector } from '@/core/store/store';
import type { KnownRecords } from './details';

export function useKnownRecords(): KnownRecords {
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const poolInfoMap = useAppSelector(({ earning }) => earning.poolInfoMap);
  const minAmountPercentMap = useAppSelector(({ earning }) => earning.minAmountPercentMap);
  return { chainInfoMap, assetRegistry, poolInfoMap, minAmountPercentMap };
}
