import { STATIC_CACHE_URL } from '@/chain-registry/settings';

/** In ms. */
const TIME_LIMIT = 9000;

/** A file of the maker's cache of slow-moving data; the fallback after any failure. */
export async function fetchStaticCache(path: string, fallback: unknown, timeLimit = TIME_LIMIT): Promise<unknown> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  try {
    const response = await fetch(`${STATIC_CACHE_URL}/${path}`, { signal: limit.signal });
    return response.ok ? await response.json() : fallback;
  } catch {
    return fallback;
  } finally {
    clearTimeout(timer);
  }
}
