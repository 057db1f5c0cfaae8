import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { ownValue } from '@/base/ownValue';
import { currencySymbol } from '@/chain-registry/static-data/currencySymbol';

/** Prices in US dollars, from which those in all other currencies are calculated. */
export interface DollarPrices {
  now: Record<string, number>;
  dayAgo: Record<string, number>;
}

/** What one US dollar is worth, by currency code. */
export type Rates = Record<string, number>;

/** Answers like the public service whose coin ids the chain lists carry. */
const service: string = process.env.EXPO_PUBLIC_PRICE_API_URL || 'https://api.coingecko.com/api/v3';
const TIME_LIMIT = 15_000;

const isPrice = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value) && value >= 0;

/** The service gives the change in percent; what is left of its last digits is noise. */
const beforeChange = (price: number, percent: number) => Number((price / (1 + percent / 100)).toPrecision(12));

// What the service says is kept, and goes to the app again and again: nothing is taken over that nobody has asked for.

export function readPrices(answer: unknown, ids: readonly string[]): DollarPrices {
  const prices: DollarPrices = { now: {}, dayAgo: {} };
  for (const id of ids) {
    const entry = isRecord(answer) && ownValue(answer, id);
    const { usd, usd_24h_change: change } = isRecord(entry) ? entry : {};
    if (!isPrice(usd)) continue;
    prices.now[id] = usd;
    prices.dayAgo[id] = typeof change === 'number' && change > -100 ? beforeChange(usd, change) : usd;
  }
  return prices;
}

/** The service counts everything in bitcoins. */
export function readRates(answer: unknown): Rates {
  const rates = isRecord(answer) && isRecord(answer['rates']) ? answer['rates'] : {};
  const valueOf = (entry: unknown) => (isRecord(entry) && isPrice(entry['value']) ? entry['value'] : 0);
  const dollar = valueOf(rates['usd']);
  if (dollar === 0) throw new Error('The price service gave no rates');
  return Object.fromEntries(
    Object.keys(currencySymbol).flatMap((code) => {
      const value = valueOf(ownValue(rates, code.toLowerCase()));
      return value > 0 ? [[code, value / dollar]] : [];
    }),
  );
}

async function ask(path: string): Promise<unknown> {
  const { ok, text } = await fetchWithin(TIME_LIMIT, service + path);
  if (!ok) throw new Error('The price service refused the request');
  return JSON.parse(text);
}

export async function fetchPrices(ids: readonly string[]): Promise<DollarPrices> {
  const query = `ids=${ids.map(encodeURIComponent).join()}&vs_currencies=usd&include_24hr_change=true`;
  const prices = readPrices(await ask(`/simple/price?${query}`), ids);
  if (Object.keys(prices.now).length === 0) throw new Error('The price service gave no prices');
  return prices;
}

export const fetchRates = async (): Promise<Rates> => readRates(await ask('/exchange_rates'));
