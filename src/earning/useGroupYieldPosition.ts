import type { YieldPositionInfo } from '@/core/messages/records/earning';
import { getGroupYieldPosition } from '@/core/positions/getGroupYieldPosition';
import { useAppSelector } from '@/core/store/store';

/** The current account's positions, one for each pool. */
export function useGroupYieldPosition(): YieldPositionInfo[] {
  const accountState = useAppSelector((state) => state.accountState);
  const chainStore = useAppSelector((state) => state.chainStore);
  const earning = useAppSelector((state) => state.earning);
  return getGroupYieldPosition({ accountState, chainStore, earning });
}
