import { ok, type Answer, type Request } from './http.ts';

interface Price {
  now: number;
  dayAgo: number;
}

const steady = (price: number): Price => ({ now: price, dayAgo: price });

/** What a dollar is worth. */
const rates = { usd: 1, brl: 5, cny: 7, eur: 0.9, gbp: 0.8, hkd: 7.8, jpy: 150, rub: 90, vnd: 25_000 };

/** Answers for the public service that the engine asks for prices. All journeys see the same ones. */
export function createPriceService() {
  const prices = new Map<string, Price>([
    ['ethereum', { now: 2000, dayAgo: 1900 }],
    ['bitcoin', { now: 60_000, dayAgo: 61_000 }],
    ['polkadot', { now: 5, dayAgo: 4.8 }],
    ['kusama', { now: 20, dayAgo: 20.5 }],
    ['vara-network', steady(0.02)],
    ...['usd-coin', 'tether', 'dai'].map((id): [string, Price] => [id, steady(1)]),
  ]);

  function toEntry(id: string) {
    const price = prices.get(id);
    return price ? [[id, { usd: price.now, usd_24h_change: (price.now / price.dayAgo - 1) * 100 }]] : [];
  }

  return ({ method, path, query, body }: Request): Answer => {
    if (method === 'POST' && path === '/control/prices') {
      for (const [id, price] of Object.entries(body as Record<string, Price>)) prices.set(id, price);
      return ok({});
    }
    if (path === '/prices/simple/price') {
      const ids = new URLSearchParams(query).get('ids') ?? '';
      return ok(Object.fromEntries(ids.split(',').flatMap(toEntry)));
    }
    if (path === '/prices/exchange_rates') {
      const bitcoin = prices.get('bitcoin')?.now ?? 1;
      const values = Object.entries(rates).map(([code, rate]) => [code, { value: rate * bitcoin }]);
      return ok({ rates: Object.fromEntries(values) });
    }
    return null;
  };
}
