import { later } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Prices } from './prices';

export function createPriceHandlers(prices: () => Prices) {
  return {
    'pri(price.getSubscription)': feed(
      later(() => prices().data),
      () => prices().wasRead,
    ),
    'pri(settings.savePriceCurrency)': ({ currency }) => {
      prices().setCurrency(currency);
      return true;
    },
  } satisfies Partial<AreaHandlers>;
}
