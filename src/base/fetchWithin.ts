import { disconnected } from './errors/disconnected';
import { within } from './within';

interface TextAnswer {
  ok: boolean;
  status: number;
  text: string;
}

async function fetchText(address: string, init: RequestInit): Promise<TextAnswer> {
  const response = await fetch(address, init);
  return { ok: response.ok, status: response.status, text: await response.text() };
}

/**
 * The whole answer, or an error when it takes longer than `limit` ms. The request ends with that: the browser makes few
 * connections to one server, and requests that nobody waits for any more would block all later ones.
 */
export function fetchWithin(limit: number, address: string, init?: RequestInit): Promise<TextAnswer> {
  const attempt = new AbortController();
  return within(limit, fetchText(address, { ...init, signal: attempt.signal }))
    .catch(() => Promise.reject(disconnected()))
    .finally(() => attempt.abort());
}
