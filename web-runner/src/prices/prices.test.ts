import { inCurrency } from './prices';
import { readPrices, readRates } from './priceService';

test('prices of now and of a day ago, in the chosen currency', () => {
  const prices = readPrices({
    ethereum: { usd: 2000, usd_24h_change: (2000 / 1900 - 1) * 100 },
    tether: { usd: 1 },
    dead: { usd: 0, usd_24h_change: -100 },
    nonsense: { usd: 'a lot' },
    nothing: null,
  });
  expect(prices).toEqual({
    now: { ethereum: 2000, tether: 1, dead: 0 },
    dayAgo: { ethereum: 1900, tether: 1, dead: 0 },
  });

  const rates = readRates({ rates: { usd: { value: 60_000 }, eur: { value: 54_000 }, eth: { value: 'x' } } });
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
