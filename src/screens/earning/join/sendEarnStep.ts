import { explainError } from '@/core/messages/explainError';
import type { YieldProcessRequest } from '@/core/messages/records/earning';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { submitJoinYieldPool, validateYieldProcess } from '@/core/messages/requests';
import type { StepError } from '@/core/steps/stepProcess';
import { readSubmitResult } from '@/core/transactions/submitResult';

export type StepOutcome =
  | { type: 'done'; result: true | TransactionResponse }
  /** "rejected": the user has said no, and needs no message. */
  | { type: 'rejected' | 'refused'; error: StepError }
  | { type: 'connectionLost' | 'nothing' };

/** Has the form checked (step 0), or sends the transaction of a later step. */
export async function sendEarnStep(request: YieldProcessRequest, step: number): Promise<StepOutcome> {
  try {
    if (step === 0) {
      const [error] = await validateYieldProcess(request);
      return error ? { type: 'refused', error } : { type: 'done', result: true };
    }
    const response = await submitJoinYieldPool({ ...request, currentStep: step });
    const { type } = readSubmitResult(response);
    if (type === 'accepted') return { type: 'done', result: response };
    if (type === 'connectionLost' || type === 'nothing') return { type };
    const error = response.errors[0] ?? response.warnings[0] ?? { message: '' };
    return { type: type === 'rejected' ? 'rejected' : 'refused', error };
  } catch (error) {
    return { type: 'refused', error: { message: explainError(error as Error) } };
  }
}
