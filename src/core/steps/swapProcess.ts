/*
 * Sets up the shared step reducer for swaps, with an empty plan as its first state; only the types
 * of steps and fees are particular to swaps.
 */
import type { SwapFeeInfo, SwapStep } from '@/core/messages/records/swap';
import { createStepReducer, StepActionType, StepStatus, type StepProcessState } from './stepProcess';

export const SwapActionType = StepActionType;
export const SwapStepStatus = StepStatus;
export type SwapStepStatus = StepStatus;
export type SwapProcessState = StepProcessState<SwapStep, SwapFeeInfo>;

export const DEFAULT_SWAP_PROCESS: SwapProcessState = { steps: [], feeStructure: [], currentStep: 0, stepResults: {} };

export const swapReducer = createStepReducer(DEFAULT_SWAP_PROCESS);
