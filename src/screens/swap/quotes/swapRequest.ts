import type { SwapRequest } from '@/core/messages/records/swap';
import type { SwapChoices } from '../swapChoices';
import type { SwapValues } from '../SwapForm';
import type { QuoteState } from './quoteReducer';

/** The whole form as the swap service is asked about it; null while something is missing. */
export function makeSwapRequest(
  { from, fromAmount, recipient }: Pick<SwapValues, 'from' | 'fromAmount' | 'recipient'>,
  { pair }: Pick<SwapChoices, 'pair'>,
  slippage: number,
): SwapRequest | null {
  if (!from || !fromAmount || !pair) return null;
  return {
    address: from,
    pair: { slug: pair.slug, from: pair.from, to: pair.to },
    fromAmount,
    slippage,
    ...(recipient && { recipient }),
  };
}

export type AnsweredQuotes = Extract<QuoteState, { status: 'answered' }>;

/** The quotes, if they were asked for exactly this form: with any other one they would send old values. */
export const getQuotesOf = (request: SwapRequest | null, state: QuoteState): AnsweredQuotes | undefined =>
  state.status === 'answered' && JSON.stringify(state.request) === JSON.stringify(request) ? state : undefined;
