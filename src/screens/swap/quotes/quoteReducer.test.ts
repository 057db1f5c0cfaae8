import { SwapProviderId } from '@/base/enums/swap';
import type { SwapProcess, SwapQuote, SwapRequest } from '@/core/messages/records/swap';
import { quoteReducer, type QuoteEvent } from './quoteReducer';

const request = { fromAmount: '5' } as SwapRequest;
const later = { fromAmount: '50' } as SwapRequest;
const process = { steps: [], totalFee: [] } as SwapProcess;
const [cheap, dear] = [SwapProviderId.HYDRADX_TESTNET, SwapProviderId.CHAIN_FLIP_TESTNET].map(
  (id) => ({ provider: { id } }) as SwapQuote,
) as [SwapQuote, SwapQuote];
const error = { name: 'SwapError', message: 'No quote' };

const fill = { type: 'formFilled', request } as const;
const answer = (optimalQuote: SwapQuote | undefined, asked = request): QuoteEvent => ({
  type: 'answered',
  request: asked,
  process,
  quote: { quotes: [dear, cheap], optimalQuote, aliveUntil: 30_000, error },
  now: 500,
});
const follow = (...events: QuoteEvent[]) => events.reduce(quoteReducer, { status: 'none' });

test.each<[string, QuoteEvent[], object]>([
  ['a quote', [fill, answer(cheap)], { selected: cheap, recommended: cheap, error: undefined, renewAt: 32_000 }],
  ['no quote', [fill, answer(undefined)], { selected: undefined, error, renewAt: 32_000 }],
  ['a quote after none', [fill, answer(undefined), answer(cheap)], { selected: cheap, error: undefined }],
  ['none after a quote', [fill, answer(cheap), answer(undefined)], { selected: undefined, error }],
  ['the answer to an older form', [{ type: 'formFilled', request: later }, answer(cheap)], { status: 'asking' }],
  [
    'an equal form filled in again',
    [{ type: 'formFilled', request: { ...request } }, answer(cheap)],
    { status: 'asking' },
  ],
  ['an answer after the form was left', [fill, { type: 'formLeft' }, answer(cheap)], { status: 'none' }],
  [
    'another provider',
    [fill, answer(cheap), { type: 'quotePicked', quote: dear }],
    { selected: dear, recommended: cheap },
  ],
  [
    'a renewal after that',
    [fill, answer(cheap), { type: 'quotePicked', quote: dear }, { type: 'renewalStarted' }, answer(cheap)],
    { selected: cheap, isRenewing: false },
  ],
  [
    'a renewal that is under way',
    [fill, answer(cheap), { type: 'renewalStarted' }],
    { selected: cheap, isRenewing: true },
  ],
])('%s', (_, events, expected) => expect(follow(...events)).toMatchObject(expected));

test('an answer that has ended already is renewed, but not without a pause', () => {
  const ended = { ...answer(cheap), now: 90_000 } as QuoteEvent;
  expect(follow(fill, ended)).toMatchObject({ renewAt: 91_000 });
});
