import { fetchPublished } from '@/base/fetchPublished';
import { STATIC_CACHE_URL } from '@/chain-registry/settings';

/** In ms. */
const TIME_LIMIT = 9000;

/** A file of the maker's cache of slow-moving data; the fallback after any failure. */
export const fetchStaticCache = (path: string, fallback: unknown, timeLimit = TIME_LIMIT): Promise<unknown> =>
  fetchPublished(`${STATIC_CACHE_URL}/${path}`, timeLimit).catch(() => fallback);
