import { fetchWithin } from './fetchWithin';

/** In ms. Lists may be long, and the connection slow. */
const TIME_LIMIT = 20_000;

/**
 * A published document in JSON. An error page may be JSON as well: callers check what they get. Throws a `SyntaxError` for
 * any other text, and other errors when there is no document or it takes too long.
 */
export async function fetchPublished(address: string, timeLimit = TIME_LIMIT): Promise<unknown> {
  const { ok, status, text } = await fetchWithin(timeLimit, address);
  if (!ok) throw new Error(`There is no ${address}: status ${status}`);
  return JSON.parse(text);
}
