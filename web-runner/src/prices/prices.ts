import { within } from '@/base/within';
import { currencySymbol } from '@/chain-registry/static-data/currencySymbol';
import type { CurrencyCode, PriceData } from '@/core/messages/records/prices';
import type { Networks } from '../chains/networks';
import { createState, type Source } from '../state/observable';
import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import { createStoredState } from '../storage/storedState';
import { type DollarPrices, fetchPrices, fetchRates, type Rates } from './priceService';

const PRICES = 'prices';
const DATABASE_LIMIT = 1000;
const FETCH_EVERY = 30_000;
/** Currencies move slowly, and the service counts its calls. */
const RATES_LIFE = 600_000;

interface Known extends DollarPrices {
  rates: Rates;
}

const nothing: Known = { now: {}, dayAgo: {}, rates: { USD: 1 } };

const isCurrency = (code: unknown): code is CurrencyCode =>
  typeof code === 'string' && Object.hasOwn(currencySymbol, code);

/** The record for the app. Without a rate for the chosen currency there are no prices: wrong ones would be worse. */
export function inCurrency({ now, dayAgo, rates }: Known, currency: CurrencyCode): PriceData {
  const rate = rates[currency];
  const convert = (prices: Record<string, number>) =>
    rate === undefined ? {} : Object.fromEntries(Object.entries(prices).map(([id, price]) => [id, price * rate]));
  const priceMap = convert(now);
  return {
    currency,
    currencyData: currencySymbol[currency]!,
    priceMap,
    price24hMap: convert(dayAgo),
    exchangeRateMap: rates,
    ready: Object.keys(priceMap).length > 0,
  };
}

/** Every coin that a token or a group names. */
function priceIds({ maps, groups }: Networks): string[] {
  const all = [...Object.values(maps.get().assetRegistry), ...Object.values(groups)];
  return [...new Set(all.flatMap(({ priceId }) => priceId ?? []))];
}

/** Prices in the user's currency, fetched again and again. */
export function createPrices(records: Records, database: Database, networks: Networks) {
  const currency = createStoredState<CurrencyCode>(records, 'currency', (stored) =>
    isCurrency(stored) ? stored : 'USD',
  );
  let known = nothing;
  let ratesUntil = 0;
  const data = createState<PriceData>(inCurrency(known, currency.get()));
  const publish = () => data.set(inCurrency(known, currency.get()));

  async function fetchAll(): Promise<void> {
    const areRatesOld = Date.now() >= ratesUntil;
    const [prices, rates] = await Promise.all([
      fetchPrices(priceIds(networks)),
      areRatesOld ? fetchRates().catch(() => undefined) : undefined,
    ]);
    if (rates) ratesUntil = Date.now() + RATES_LIFE;
    // New prices at the last rates are better than old prices.
    known = { ...prices, rates: rates ?? known.rates };
    publish();
    await database.set(PRICES, known);
  }

  async function readLast(): Promise<void> {
    const stored = await within(DATABASE_LIMIT, database.get(PRICES)).catch(() => undefined);
    // The first prices may have come before.
    if (stored && known === nothing) {
      known = stored as Known;
      publish();
    }
  }

  const fetchNow = () => void fetchAll().catch(() => undefined); // the last prices stay
  const wasRead = readLast();
  fetchNow();
  setInterval(fetchNow, FETCH_EVERY);

  return {
    data: data as Source<PriceData>,
    /** Settles when the last run's prices are there. */
    wasRead,
    setCurrency(code: CurrencyCode): void {
      if (!isCurrency(code)) throw new Error('The wallet does not know this currency');
      currency.set(code);
      publish();
    },
  };
}

export type Prices = ReturnType<typeof createPrices>;
