import type { Networks } from '../chains/networks';
import { constant } from '../state/observable';
import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import { createPrices, inCurrency } from './prices';
import { readPrices, readRates } from './priceService';

test('prices of now and of a day ago, in the chosen currency', () => {
  const asked = ['ethereum', 'tether', 'dead', 'nonsense', 'nothing', 'missing'];
  const answer = {
    ethereum: { usd: 2000, usd_24h_change: (2000 / 1900 - 1) * 100 },
    tether: { usd: 1 },
    dead: { usd: 0, usd_24h_change: -100 },
    nonsense: { usd: 'a lot' },
    nothing: null,
  };
  const prices = readPrices({ ...answer, 'asked by nobody': { usd: 1 } }, asked);
  expect(prices).toEqual({
    now: { ethereum: 2000, tether: 1, dead: 0 },
    dayAgo: { ethereum: 1900, tether: 1, dead: 0 },
  });

  const rates = readRates({
    rates: { usd: { value: 60_000 }, eur: { value: 54_000 }, gbp: { value: 'x' }, eth: { value: 1 } },
  });
  expect(rates).toEqual({ USD: 1, EUR: 0.9 });
  expect(inCurrency({ ...prices, rates }, 'EUR')).toMatchObject({
    currency: 'EUR',
    currencyData: { symbol: '€' },
    priceMap: { ethereum: 1800 },
    price24hMap: { ethereum: 1710 },
    ready: true,
  });
  // The app keeps the last prices rather than take these.
  expect(inCurrency({ ...prices, rates }, 'JPY')).toMatchObject({ priceMap: {}, ready: false });
  expect(() => readRates('<html>')).toThrow('The price service gave no rates');
});

test('without new exchange rates there are new prices all the same', async () => {
  jest.useFakeTimers();
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (typeof address !== 'string' || !address.includes('/simple/price')) throw new Error('Too many requests');
    return Response.json({ ethereum: { usd: 2000 } });
  });
  const database = { get: async () => undefined, set: async () => undefined } as Partial<Database> as Database;
  const maps = constant({ assetRegistry: { ETH: { priceId: 'ethereum' } } });
  const networks = { maps, groups: {} } as object as Networks;
  const { data } = createPrices({ get: () => null } as Partial<Records> as Records, database, networks);
  await jest.advanceTimersByTimeAsync(0);
  expect(data.get()).toMatchObject({ currency: 'USD', priceMap: { ethereum: 2000 }, ready: true });
  fetched.mockRestore();
  jest.useRealTimers();
});
