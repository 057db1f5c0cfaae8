import { isRecord } from '@/base/isRecord';
import { _CHAIN_INFO_SRC, LATEST_CHAIN_DATA_FETCHING_INTERVAL } from '@/chain-registry/constants';
import { endpointSettings } from '@/chain-registry/settings';
import { _ChainStatus, type ChainInfo } from '@/chain-registry/types';
import { fetchWithin } from '../connections/fetchWithin';
import type { Networks } from './networks';

const TIME_LIMIT = 15_000;

const statuses: readonly unknown[] = Object.values(_ChainStatus);

/**
 * The rows of a fetched list that can be used. What else stands in them is never looked at. The endpoint of a chain that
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

/** The newest list of chains; an empty one when it cannot be had. */
async function fetchChainList(): Promise<ChainInfo[]> {
  try {
    const { ok, text } = await fetchWithin(TIME_LIMIT, _CHAIN_INFO_SRC);
    return ok ? readChainList(JSON.parse(text)) : [];
  } catch {
    return [];
  }
}

/** Brings the chains up to date now and at intervals. */
export function followChainList(networks: Networks): void {
  const refresh = () => void fetchChainList().then((latest) => networks.refresh(latest));
  refresh();
  setInterval(refresh, LATEST_CHAIN_DATA_FETCHING_INTERVAL);
}
