/*
 * Sets up the shared step reducer for earning, with an empty plan as its first state; the step
 * names are the shared ones, so both processes take the same actions.
 */
import type { YieldStep, YieldTokenFee } from '@/core/messages/records/earning';
import { createStepReducer, StepActionType, StepStatus, type StepProcessState } from './stepProcess';

export const EarningActionType = StepActionType;
export const EarningStepStatus = StepStatus;
export type EarningStepStatus = StepStatus;
export type EarningProcessState = StepProcessState<YieldStep, YieldTokenFee>;

export const DEFAULT_YIELD_PROCESS: EarningProcessState = {
  steps: [],
  feeStructure: [],
  currentStep: 0,
  stepResults: {},
};

export const earningReducer = createStepReducer(DEFAULT_YIELD_PROCESS);
