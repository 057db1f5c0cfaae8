import type {
  SerializedError,
  SwapProcess,
  SwapQuote,
  SwapQuoteResponse,
  SwapRequest,
} from '@/core/messages/records/swap';

/** In ms: how long after their end quotes are renewed, and the shortest time between two renewals. */
const RENEWAL_DELAY = 2000;
const SHORTEST_LIFE = 1000;

/** What the swap service says to the newest request. A request is the whole form at one moment. */
export type QuoteState =
  | { status: 'none' }
  | { status: 'asking'; request: SwapRequest }
  | {
      status: 'answered';
      request: SwapRequest;
      /** Absent when the engine could not answer. */
      process?: SwapProcess;
      quotes: SwapQuote[];
      /** The one that is shown and carried out. */
      selected?: SwapQuote;
      recommended?: SwapQuote;
      aliveUntil: number;
      renewAt: number;
      isRenewing: boolean;
      error?: SerializedError;
    };

export interface QuoteAnswer {
  request: SwapRequest;
  process?: SwapProcess;
  quote: SwapQuoteResponse;
  /** When it came. */
  now: number;
}

export type QuoteEvent =
  | { type: 'formFilled'; request: SwapRequest }
  | { type: 'formLeft' }
  | { type: 'renewalWanted' }
  | { type: 'renewalStarted' }
  | ({ type: 'answered' } & QuoteAnswer)
  | { type: 'quotePicked'; quote: SwapQuote };

export function quoteReducer(state: QuoteState, event: QuoteEvent): QuoteState {
  switch (event.type) {
    case 'formFilled':
      return { status: 'asking', request: event.request };
    case 'formLeft':
      return { status: 'none' };
    case 'renewalWanted':
      return state.status === 'answered' ? { ...state, renewAt: 0 } : state;
    case 'renewalStarted':
      return state.status === 'answered' ? { ...state, isRenewing: true } : state;
    case 'quotePicked':
      return state.status === 'answered' ? { ...state, selected: event.quote } : state;
    case 'answered': {
      const { request, process, quote, now } = event;
      // It was asked for another form than the one on the screen.
      if (state.status === 'none' || state.request !== request) return state;
      return {
        status: 'answered',
        request,
        process,
        quotes: quote.quotes,
        selected: quote.optimalQuote,
        recommended: quote.optimalQuote,
        aliveUntil: quote.aliveUntil,
        renewAt: Math.max(quote.aliveUntil + RENEWAL_DELAY, now + SHORTEST_LIFE),
        isRenewing: false,
        error: quote.optimalQuote ? undefined : quote.error,
      };
    }
    default:
      return state;
  }
}
