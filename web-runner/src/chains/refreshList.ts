import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { _ASSET_REF_SRC, _CHAIN_INFO_SRC, LATEST_CHAIN_DATA_FETCHING_INTERVAL } from '@/chain-registry/constants';
import { endpointSettings } from '@/chain-registry/settings';
import { _AssetRefPath, _ChainStatus, type AssetRef, type ChainInfo } from '@/chain-registry/types';
import { type Database, REBUILDABLE } from '../storage/database';
import type { Networks } from './networks';

const TIME_LIMIT = 15_000;
const REFERENCES = `${REBUILDABLE}references`;

const statuses: readonly unknown[] = Object.values(_ChainStatus);

/**
 * The rows of a fetched list that can be used. Anything else in them is ignored. The endpoint of a chain that
 * the build names stays, whatever the list says.
 */
export function readChainList(list: unknown): ChainInfo[] {
  const rows = isRecord(list) ? Object.values(list) : [];
  return rows.filter(
    (row): row is ChainInfo & Record<string, unknown> =>
      isRecord(row) &&
      typeof row['slug'] === 'string' &&
      !endpointSettings[row['slug']] &&
      statuses.includes(row['chainStatus']) &&
      isRecord(row['providers']) &&
      Object.values(row['providers']).every((endpoint) => typeof endpoint === 'string') &&
      (row['extraInfo'] === null || isRecord(row['extraInfo'])),
  );
}

const paths: readonly unknown[] = Object.values(_AssetRefPath);

/** The rows of a fetched list of ways between tokens that can be used. */
export function readReferences(list: unknown): AssetRef[] {
  return Object.values(isRecord(list) ? list : {}).flatMap((row) => {
    if (!isRecord(row) || !paths.includes(row['path'])) return [];
    const { srcAsset, destAsset, srcChain, destChain, path } = row;
    const names = [srcAsset, destAsset, srcChain, destChain];
    if (!names.every((name) => typeof name === 'string')) return [];
    const { alternativeAsset } = isRecord(row['metadata']) ? row['metadata'] : {};
    const metadata = typeof alternativeAsset === 'string' && { metadata: { alternativeAsset } };
    return [{ srcAsset, destAsset, srcChain, destChain, path, ...metadata } as AssetRef];
  });
}

/** The newest list; undefined when it cannot be fetched. */
async function fetchList(address: string): Promise<unknown> {
  try {
    const { ok, text } = await fetchWithin(TIME_LIMIT, address);
    return ok ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Brings the chains and the ways between tokens up to date now and at intervals. Settles when the ways that were known
 * before are there.
 */
export async function followChainList(networks: Networks, database: Database): Promise<void> {
  async function refreshReferences(): Promise<void> {
    const references = readReferences(await fetchList(_ASSET_REF_SRC));
    networks.addReferences(references);
    if (references.length > 0) await database.set(REFERENCES, references).catch(() => undefined);
  }
  const refresh = () => {
    void fetchList(_CHAIN_INFO_SRC).then((list) => networks.refresh(readChainList(list)));
    void refreshReferences();
  };
  networks.addReferences(readReferences(await database.get(REFERENCES).catch(() => undefined)));
  refresh();
  setInterval(refresh, LATEST_CHAIN_DATA_FETCHING_INTERVAL);
}
