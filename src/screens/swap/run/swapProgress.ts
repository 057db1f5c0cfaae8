import type { SwapProcess, SwapRequest, SwapStep } from '@/core/messages/records/swap';
import { DEFAULT_SWAP_PROCESS, swapReducer, type SwapProcessState } from '@/core/steps/swapProcess';

/** How far a swap has come. */
export interface SwapProgress {
  request: SwapRequest;
  steps: SwapProcessState;
}

const isSameSwap = (one: SwapRequest, other: SwapRequest): boolean =>
  one.address === other.address && one.pair.slug === other.pair.slug && one.fromAmount === other.fromAmount;

const isSamePlan = (one: SwapStep[], other: SwapStep[]): boolean =>
  one.length === other.length &&
  one.every(({ id, type }, index) => id === other[index]?.id && type === other[index].type);

/** Where a press goes on: behind the steps that are done, but only of the very same swap. */
export function resumeSwap(last: SwapProgress | undefined, request: SwapRequest, process: SwapProcess): SwapProgress {
  const { steps, totalFee: feeStructure } = process;
  const isResumed = last && isSameSwap(last.request, request) && isSamePlan(last.steps.steps, steps);
  const begun = isResumed ? last.steps : swapReducer(DEFAULT_SWAP_PROCESS, { type: 'INIT' });
  return { request, steps: swapReducer(begun, { type: 'STEP_CREATE', payload: { steps, feeStructure } }) };
}
