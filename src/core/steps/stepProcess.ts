import { simpleDeepClone } from '@/base/simpleDeepClone';
import type { ValueOf } from '@/base/ValueOf';
import type { TransactionResponse } from '@/core/messages/records/transactions';

export const StepStatus = {
  /** Not yet begun, or sent back. */
  QUEUED: 'QUEUED',
  /** The user is here: the next press starts with this step. */
  PROCESSING: 'PROCESSING',
  SUBMITTING: 'SUBMITTING',
  SUCCESS: 'SUCCESS',
  /** The next press tries it again. */
  ERROR: 'ERROR',
} as const;
export type StepStatus = ValueOf<typeof StepStatus>;

export const StepActionType = {
  INIT: 'INIT',
  STEP_CREATE: 'STEP_CREATE',
  STEP_SUBMIT: 'STEP_SUBMIT',
  STEP_COMPLETE: 'STEP_COMPLETE',
  STEP_ERROR: 'STEP_ERROR',
  STEP_ERROR_ROLLBACK: 'STEP_ERROR_ROLLBACK',
} as const;

export interface StepError {
  message: string;
}

export interface PlannedStep {
  /** Equals the step's index. */
  id: number;
  name: string;
  type: string;
}

export interface StepResult {
  status: StepStatus;
  /** `true` once the form is found valid, the engine's answer to a sent step, or what went wrong. */
  result?: true | TransactionResponse | StepError;
}

/** A transaction in steps that the engine has planned. Step 0 is the filling of the form: it sends nothing. */
export interface StepProcessState<Step extends PlannedStep = PlannedStep, Fee = unknown> {
  steps: Step[];
  /** One fee for each step. */
  feeStructure: Fee[];
  currentStep: number;
  /** By the step's id. */
  stepResults: Record<number, StepResult>;
}

export type StepAction<Step extends PlannedStep = PlannedStep, Fee = unknown> =
  | { type: 'INIT' | 'STEP_SUBMIT' }
  | { type: 'STEP_CREATE'; payload: { steps: Step[]; feeStructure: Fee[] } }
  | { type: 'STEP_COMPLETE'; payload: true | TransactionResponse }
  | { type: 'STEP_ERROR' | 'STEP_ERROR_ROLLBACK'; payload: StepError };

export const createStepReducer =
  <Step extends PlannedStep, Fee>(initialState: StepProcessState<Step, Fee>) =>
  (state: StepProcessState<Step, Fee>, action: StepAction<Step, Fee>): StepProcessState<Step, Fee> => {
    const { steps, currentStep, stepResults } = state;
    const withResult = (result: StepResult) => ({ ...stepResults, [currentStep]: result });

    switch (action.type) {
      case StepActionType.INIT:
        return simpleDeepClone(initialState);
      case StepActionType.STEP_CREATE:
        return { ...state, ...action.payload, stepResults: planResults(state, action.payload.steps) };
      case StepActionType.STEP_SUBMIT:
        return { ...state, stepResults: withResult({ ...stepResults[currentStep], status: StepStatus.SUBMITTING }) };
      case StepActionType.STEP_COMPLETE:
        return {
          ...state,
          currentStep: Math.min(currentStep + 1, Math.max(steps.length - 1, currentStep)),
          stepResults: withResult({ status: StepStatus.SUCCESS, result: action.payload }),
        };
      case StepActionType.STEP_ERROR:
        return { ...state, stepResults: withResult({ status: StepStatus.ERROR, result: action.payload }) };
      case StepActionType.STEP_ERROR_ROLLBACK: {
        const previousStep = Math.max(currentStep - 1, 0);
        const results = withResult({ status: StepStatus.QUEUED, result: action.payload });
        results[previousStep] = { ...results[previousStep], status: StepStatus.PROCESSING };
        return { ...state, currentStep: previousStep, stepResults: results };
      }
      default:
        throw new Error("Can't handle action");
    }
  };

const getPlanKey = (steps: PlannedStep[]): string => steps.map(({ id, type }) => `${id}-${type}`).join('_');

/** A plan of the same kinds of steps changes no status: only its fees are new. */
function planResults({ steps, stepResults }: StepProcessState, newSteps: PlannedStep[]): Record<number, StepResult> {
  const results = { ...stepResults };
  if (getPlanKey(newSteps) !== getPlanKey(steps)) {
    for (const { id } of newSteps) results[id] ??= { status: StepStatus.QUEUED };
  }
  const hasBegun = Object.values(results).some(({ status }) => status !== StepStatus.QUEUED);
  const firstId = Math.min(...Object.keys(results).map(Number));
  const first = results[firstId];
  if (!hasBegun && first) results[firstId] = { ...first, status: StepStatus.PROCESSING };
  return results;
}
