import { within } from '@/base/within';

const TIME_LIMIT = 6_000;

/** The id of the EVM network that an address leads to. Throws when nobody answers. */
export async function askEvmChainId(endpoint: string): Promise<number> {
  const { openSocket } = await import('../substrate/substrate');
  const attempt = new AbortController();
  async function ask(): Promise<number> {
    const { rpc, close } = await openSocket(endpoint, attempt.signal);
    return Number(await rpc.send<string>('eth_chainId', []).finally(close));
  }
  return within(TIME_LIMIT, ask()).finally(() => attempt.abort());
}
