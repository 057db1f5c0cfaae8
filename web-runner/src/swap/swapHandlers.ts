import { later } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Swaps } from './swaps';

export function createSwapHandlers(swaps: () => Swaps, whenRead: () => Promise<void>) {
  return {
    'pri(swapService.subscribePairs)': feed(
      later(() => swaps().pairs),
      whenRead,
    ),
    'pri(swapService.handleSwapRequest)': (request) => swaps().plan(request),
    'pri(swapService.getLatestQuote)': (request) => swaps().quote(request),
    'pri(swapService.validateSwapProcess)': (request) => swaps().validate(request),
    'pri(swapService.handleSwapStep)': (request, { id }) => swaps().step(id, request),
  } satisfies Partial<AreaHandlers>;
}
