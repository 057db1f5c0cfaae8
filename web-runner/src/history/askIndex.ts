import { fetchWithin } from '@/base/fetchWithin';
import { subscanKey } from '@/chain-registry/settings';

const TIME_LIMIT = 10_000;
/** In ms: free keys allow some calls a second. */
const BETWEEN_CALLS = 500;

/** Lets the calls of one source begin one after the other. */
export function createPace() {
  let next = 0;
  return async <Result>(call: () => Promise<Result>): Promise<Result> => {
    const begin = Math.max(performance.now(), next); // the phone's clock may be put back
    next = begin + BETWEEN_CALLS;
    await new Promise((resolve) => setTimeout(resolve, begin - performance.now()));
    return call();
  };
}

/** With a body it is a POST. */
export async function askIndex(url: string, body?: object, headers?: Record<string, string>): Promise<unknown> {
  const init = body && {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  };
  const { ok, status, text } = await fetchWithin(TIME_LIMIT, url, init);
  if (!ok) throw new Error(`The index answered ${status}`);
  return JSON.parse(text);
}

const subscanPace = createPace();

export const getSubscanUrl = (slug: string): string => `https://${slug}.api.subscan.io`;

/** The explorer of most Substrate chains. Without a key it refuses most calls. */
export const askSubscan = (url: string, body?: object): Promise<unknown> =>
  subscanPace(() => askIndex(url, body, { 'X-API-Key': subscanKey }));
