import { fetchPublished } from './fetchPublished';

/** One chain of the public list of EVM chains; further fields pass through unread. */
export interface EvmChainRecord {
  chainId: number;
  name: string;
  nativeCurrency: { name: string; symbol: string; decimals: number };
  rpc: string[];
  explorers?: { name: string; url: string }[];
}

const LIST_URL = 'https://chainid.network/chains.json';
const chains = new Map<number, EvmChainRecord>();

async function downloadChains(): Promise<void> {
  const records = (await fetchPublished(LIST_URL)) as EvmChainRecord[];
  for (const record of records) {
    chains.set(record.chainId, record);
  }
}

export async function getEVMChainInfo(chainId: number): Promise<EvmChainRecord | undefined> {
  if (chains.size === 0) await downloadChains();
  return chains.get(chainId);
}
