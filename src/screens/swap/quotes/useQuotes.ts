import { startTransition, useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { SwapErrorType } from '@/base/enums/swap';
import { SwapError } from '@/base/errors/SwapError';
import type { SwapQuoteResponse, SwapRequest } from '@/core/messages/records/swap';
import { getLatestSwapQuote, handleSwapRequest } from '@/core/messages/requests';
import { quoteReducer, type QuoteAnswer } from './quoteReducer';

/** In ms: typing a long amount asks only once. */
const TYPING_PAUSE = 300;

/** The engine answers whatever happens, unless its page goes away. Then it is asked again soon. */
function getMissingQuote(): SwapQuoteResponse {
  const { name, message } = new SwapError(SwapErrorType.ERROR_FETCHING_QUOTE);
  return { quotes: [], aliveUntil: Date.now(), error: { name, message } };
}

/** Without a plan of the steps, this asks for one too. */
async function askForQuotes({ request, process }: Pick<QuoteAnswer, 'request' | 'process'>): Promise<QuoteAnswer> {
  const answer = await (
    process ? getLatestSwapQuote(request).then((quote) => ({ process, quote })) : handleSwapRequest(request)
  ).catch(() => ({ process, quote: getMissingQuote() }));
  return { ...answer, request, now: Date.now() };
}

/**
 * The quotes for what the form holds, renewed whenever they end.
 *
 * @param request the form; null while there is nothing to ask for
 * @param isPaused keeps old quotes
 * @param validate returns whether quotes for the form may be requested
 */
export function useQuotes(request: SwapRequest | null, isPaused: boolean, validate: () => Promise<boolean>) {
  const [state, dispatch] = useReducer(quoteReducer, { status: 'none' });
  const hasAsked = useRef(false);

  const isValid = useEffectEvent(validate);
  const text = request && JSON.stringify(request);
  useEffect(() => {
    if (!text) return undefined;
    const asked = JSON.parse(text) as SwapRequest;
    let isLeft = false;
    const ask = async () => {
      if (!(await isValid()) || isLeft) return;
      hasAsked.current = true;
      dispatch({ type: 'answered', ...(await askForQuotes({ request: asked })) });
    };
    dispatch({ type: 'formFilled', request: asked });
    const typing = setTimeout(() => void ask(), TYPING_PAUSE);
    return () => {
      isLeft = true;
      clearTimeout(typing);
      dispatch({ type: 'formLeft' });
    };
  }, [text]);

  const renew = useEffectEvent(async () => {
    if (state.status !== 'answered') return;
    // Drawn in small steps: it comes by itself, while the user may be scrolling or typing.
    startTransition(() => dispatch({ type: 'renewalStarted' }));
    const answer = await askForQuotes(state);
    startTransition(() => dispatch({ type: 'answered', ...answer }));
  });
  const renewAt = state.status === 'answered' && !state.isRenewing && !isPaused ? state.renewAt : undefined;
  useEffect(() => {
    if (renewAt === undefined) return undefined;
    const renewal = setTimeout(() => void renew(), Math.max(0, renewAt - Date.now()));
    return () => clearTimeout(renewal);
  }, [renewAt]);

  return { state, dispatch, hasAsked: () => hasAsked.current };
}
