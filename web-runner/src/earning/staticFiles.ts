/*
 * Fetches the list of ways to earn and the names of their targets from a static host. The list is
 * an observable state, filled first from the database and then from the network, and a good
 * download is stored for the next start. Names are fetched on demand and kept in memory only.
 */
import { u8aToHex } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { STATIC_CACHE_URL } from '@/chain-registry/settings';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { readYieldPools } from '@/earning/rules/readYieldPools';
import { createState, type Source } from '../state/observable';
import { type Database, REBUILDABLE } from '../storage/database';

const TIME_LIMIT = 9000;
const TRY_AGAIN = 60_000;
const POOLS = `${REBUILDABLE}earningPools`;

async function fetchFile(path: string): Promise<unknown> {
  const { ok, status, text } = await fetchWithin(TIME_LIMIT, `${STATIC_CACHE_URL}/earning/${path}`);
  if (!ok) throw new Error(`The maker's file "${path}" came with status ${status}`);
  return JSON.parse(text);
}

type Pools = Readonly<Record<string, YieldPoolInfo>>;

interface PoolFile {
  /** Settles when the stored copy is there. */
  wasRead: Promise<void>;
  /**
   * Settles after the first download whether or not it worked, since `refresh` catches its own
   * errors.
   */
  firstTry: Promise<void>;
}

/** The ways to earn that the maker lists. The last good copy counts until there is a newer one. */
export function followPoolFile(database: Database): Source<Pools> & PoolFile {
  const pools = createState<Pools>({});

  async function refresh(): Promise<void> {
    try {
      const found = readYieldPools(await fetchFile('yield-pools.json'));
      // An empty list counts as a failure, so it can't push out a good copy and is asked for again
      // a minute later.
      if (Object.keys(found).length === 0) throw new Error('The list is empty');
      if (JSON.stringify(found) !== JSON.stringify(pools.get())) pools.set(found);
      // A failed write is swallowed here; otherwise it would reach the outer catch and start
      // another download although the list is already in use.
      await database.set(POOLS, { data: found }).catch(() => undefined);
    } catch {
      setTimeout(refresh, TRY_AGAIN);
    }
  }

  async function readStored(): Promise<void> {
    const stored = readYieldPools(await database.get(POOLS).catch(() => undefined));
    if (Object.keys(stored).length > 0) pools.set(stored);
  }
  const wasRead = readStored();
  // The download waits for the stored copy, which would otherwise be able to overwrite a newer
  // list.
  return { ...pools, wasRead, firstTry: wasRead.then(refresh) };
}

/** Names by public key in hexadecimal. Rows without an address or a name are left out. */
function readNames(file: unknown): ReadonlyMap<string, string> {
  const rows: unknown[] = Array.isArray(file) ? file : [];
  return new Map(
    rows.flatMap((row): [string, string][] => {
      if (!isRecord(row) || typeof row['identity'] !== 'string') return [];
      try {
        return [[u8aToHex(decodeAddress(String(row['address']))), row['identity']]];
      } catch {
        // `decodeAddress` throws on a bad address, which costs this row and not the whole file.
        return [];
      }
    }),
  );
}

/** Asks for each pool's names once; after a failure again. */
export function createTargetNames() {
  const files = new Map<string, Promise<ReadonlyMap<string, string>>>();
  return (slug: string): Promise<ReadonlyMap<string, string>> => {
    const known = files.get(slug);
    if (known) return known;
    const file = fetchFile(`targets/${encodeURIComponent(slug)}.json`)
      .then(readNames)
      .catch(() => {
        // Those already waiting get an empty map and no error; forgetting the promise lets the
        // next call fetch again.
        files.delete(slug);
        return new Map<string, string>();
      });
    // The promise is kept before it settles, so calls at the same time share one request.
    files.set(slug, file);
    return file;
  };
}
