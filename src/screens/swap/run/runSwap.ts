import { explainError } from '@/core/messages/explainError';
import type { SwapProcess, SwapQuote, SwapQuoteResponse } from '@/core/messages/records/swap';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { getLatestSwapQuote, handleSwapStep, validateSwapProcess } from '@/core/messages/requests';
import { swapReducer } from '@/core/steps/swapProcess';
import { isChainflip } from '@/core/swap/isChainflip';
import { readSubmitResult } from '@/core/transactions/submitResult';
import type { SwapProgress } from './swapProgress';

/** All that a run needs, as it was at the press: neither edits nor newer quotes change what is sent. */
export interface SwapRun {
  progress: SwapProgress;
  process: SwapProcess;
  quote: SwapQuote;
  onProgress: (progress: SwapProgress) => void;
  onRenewal: (quote: SwapQuoteResponse) => void;
}

export type SwapOutcome =
  | { type: 'done'; id: string }
  /** The user has said no, or there was nothing to do. */
  | { type: 'stopped' }
  | { type: 'connectionLost' }
  | { type: 'failed'; message: string };

/** Carries out one step after the other from the current one on, until one fails or the last is done. */
export async function runSwap({ progress, process, quote, onProgress, onRenewal }: SwapRun): Promise<SwapOutcome> {
  const { request } = progress;
  const { address, recipient = '' } = request;
  const lastStep = process.steps.length - 1;
  let { steps } = progress;
  const note = (action: Parameters<typeof swapReducer>[1]) => {
    steps = swapReducer(steps, action);
    onProgress({ request, steps });
  };

  const renewQuote = async (): Promise<SwapQuote> => {
    const answer = await getLatestSwapQuote(request);
    onRenewal(answer);
    return answer.optimalQuote ?? quote;
  };
  const carryOut = async (step: number): Promise<TransactionResponse> => {
    if (step === 0) {
      const errors = await validateSwapProcess({ address, process, selectedQuote: quote, recipient });
      return { id: 'valid', errors, warnings: [] };
    }
    // Behind a step that took its time the price is another one.
    const newest = step > 1 && step === lastStep ? await renewQuote() : quote;
    const slippage = isChainflip(newest) ? 0 : request.slippage;
    return handleSwapStep({ process, currentStep: step, quote: newest, address, slippage, recipient });
  };

  for (let step = steps.currentStep; step <= lastStep; step += 1) {
    note({ type: 'STEP_SUBMIT' });
    const response = await carryOut(step).catch((error: Error): TransactionResponse => ({
      errors: [{ message: explainError(error) }],
      warnings: [],
    }));
    const result = readSubmitResult(response);
    if (result.type === 'nothing') return { type: 'stopped' };
    // The next press sends the step again.
    if (result.type === 'connectionLost') return result;
    if (result.type !== 'accepted') {
      const { message = '' } = response.errors[0] ?? response.warnings[0] ?? {};
      // Only back to the check of the form: a transfer that is done would be made twice.
      note({ type: step > 1 ? 'STEP_ERROR' : 'STEP_ERROR_ROLLBACK', payload: { message } });
      return result.type === 'rejected' ? { type: 'stopped' } : { type: 'failed', message };
    }
    note({ type: 'STEP_COMPLETE', payload: step === 0 ? true : response });
    if (step > 0 && step === lastStep) return { type: 'done', id: result.id };
  }
  return { type: 'stopped' };
}
