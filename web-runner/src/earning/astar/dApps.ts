import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { isUrl } from '@/base/links/isUrl';
import { ASTAR_API_URL } from '@/chain-registry/settings';
import { isEvmForm } from '../../keyring/addresses';

/** The network's own list of what can be staked on. */
export interface DApp {
  name: string;
  address: string;
  icon?: string;
}

const TIME_LIMIT = 8000;

export const convertAddress = (address: string): string => (isEvmForm(address) ? address.toLowerCase() : address);

async function fetchAstar(chain: string, path: string): Promise<unknown> {
  const { ok, status, text } = await fetchWithin(TIME_LIMIT, `${ASTAR_API_URL}/api/v1/${chain}/dapps-staking/${path}`);
  if (!ok) throw new Error(`The network's service answered ${status}`);
  return JSON.parse(text);
}

/** A yearly return in percent; nothing when it doesn't come in time. */
export async function fetchReturn(chain: string, kind: 'apy' | 'apr'): Promise<number | undefined> {
  const rate = await fetchAstar(chain, kind).catch(() => undefined);
  return typeof rate === 'number' ? rate : undefined;
}

export async function fetchDApps(chain: string, list: 'dapps' | 'dappssimple'): Promise<DApp[]> {
  const rows = await fetchAstar(chain, list);
  if (!Array.isArray(rows)) throw new Error("The network's service sent no list");
  return rows.flatMap((row: unknown): DApp[] => {
    if (!isRecord(row) || typeof row['address'] !== 'string') return [];
    const { name, address, iconUrl } = row;
    const icon = typeof iconUrl === 'string' && isUrl(iconUrl) ? { icon: iconUrl } : {};
    return [{ name: typeof name === 'string' ? name : '', address: convertAddress(address), ...icon }];
  });
}
