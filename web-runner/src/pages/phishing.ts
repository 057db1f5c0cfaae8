import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { PHISHING_LIST_URL } from '@/base/settings';
import type { Database } from '../storage/database';

const TIME_LIMIT = 15_000;
const RECORD = 'phishing';
/** In ms: how old the list may become, and how soon it is asked for again after a failure. */
const LIFETIME = 6 * 3_600_000;
const PAUSE = 60_000;

/** The service sends it as lists, as the public ones of this field do. */
interface PhishingList {
  allow: ReadonlySet<string>;
  deny: ReadonlySet<string>;
}

function readList(value: unknown): PhishingList | undefined {
  const { allow, deny } = isRecord(value) ? value : {};
  if (!Array.isArray(deny)) return undefined;
  return { allow: new Set(Array.isArray(allow) ? (allow as string[]) : []), deny: new Set(deny as string[]) };
}

/** A host is listed with all that lies below it. */
export function isListed(host: string, list: ReadonlySet<string>): boolean {
  const labels = host.toLowerCase().replace(/\.$/, '').split('.');
  return labels.some((_label, index) => list.has(labels.slice(index).join('.')));
}

/** Knows the sites that steal. Without its service the last list decides. */
export function createPhishingCheck(database: Database) {
  let list: PhishingList | undefined;
  let nextFetch = 0;
  let fetching: Promise<void> = Promise.resolve();
  const stored = database.get(RECORD).then(
    (value) => void (list ??= readList(value)),
    () => undefined,
  );

  async function refresh(): Promise<void> {
    nextFetch = Date.now() + PAUSE;
    const { ok, text } = await fetchWithin(TIME_LIMIT, PHISHING_LIST_URL);
    const value: unknown = ok ? JSON.parse(text) : undefined;
    const newest = readList(value);
    if (!newest) return;
    list = newest;
    nextFetch = Date.now() + LIFETIME;
    await database.set(RECORD, value);
  }

  return {
    /** Answers from memory, but for the very first time. */
    async isDenied(url: string): Promise<boolean> {
      if (Date.now() >= nextFetch) fetching = refresh().catch(() => undefined);
      await stored;
      if (!list) await fetching;
      const { hostname } = new URL(url);
      return list !== undefined && isListed(hostname, list.deny) && !isListed(hostname, list.allow);
    },
  };
}
