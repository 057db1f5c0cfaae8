import { disconnected } from './errors/disconnected';
import { within } from './within';

interface TextAnswer {
  ok: boolean;
  status: number;
  text: string;
}

/** In characters. Honest ones have some millions at most; a small packed answer can become as long as the memory lasts. */
export const LONGEST_ANSWER = 30_000_000;

async function readText(response: Response): Promise<string> {
  if (!response.body) return response.text(); // it is empty
  const reader = response.body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  while (text.length <= LONGEST_ANSWER) {
    const { done, value } = await reader.read();
    text += decoder.decode(value, { stream: !done });
    if (done) return text;
  }
  throw new Error('This answer is too long');
}

async function fetchText(address: string, init: RequestInit): Promise<TextAnswer> {
  const response = await fetch(address, init);
  return { ok: response.ok, status: response.status, text: await readText(response) };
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
