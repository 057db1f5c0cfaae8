/*
 * Joins the token registry from the store with the given sets and pool, so the cards are filled
 * again when the registry changes; data is a new array after each fill.
 */
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import type { EarningInstruction, EarningInstructionSet } from '@/core/store/records/staticContent';
import { useAppSelector } from '@/core/store/store';
import { fillPoolInstructions } from './fillPoolInstructions';

/** The cards that explain the pool. */
export function useGetEarningPoolDetailModalData(
  sets: EarningInstructionSet[],
  pool: YieldPoolInfo | undefined,
): { data: EarningInstruction[] } {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  return { data: fillPoolInstructions(sets, pool, assets) };
}
