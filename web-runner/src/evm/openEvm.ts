import { type Client, createClient, custom, http, type Transport } from 'viem';
import { type BlockWatch, createBlockWatch } from '../connections/blockWatch';
import { createLoss, type ChainLink } from '../connections/link';
import type { SocketLink } from '../substrate/openSocket';

export interface EvmLink extends ChainLink {
  kind: 'evm';
  client: Client;
  /** Gathers the requests of one moment into one call, for chains without a contract that does so. */
  batching: Client;
  blocks: BlockWatch;
}

const ASK_EVERY = 4_000;
/** Failures are dealt with above: by the next question, or by a new connection. */
const options = { timeout: 10_000, retryCount: 0 };

/** An address that leads to another chain than the expected one is refused. */
async function createLink(chainId: number, transport: Transport, batching = transport): Promise<EvmLink> {
  const client = createClient({ transport });
  const found = Number(await client.request({ method: 'eth_chainId' }));
  if (found !== chainId) throw new Error('The address leads to another network');
  const { lost, lose } = createLoss();
  const blocks = createBlockWatch({
    ask: () => client.request({ method: 'eth_blockNumber' }),
    every: ASK_EVERY,
    onLost: lose,
  });
  return {
    kind: 'evm',
    lost,
    client,
    batching: createClient({ transport: batching }),
    blocks,
    close() {
      blocks.stop();
      lose();
    },
  };
}

export const openEvm = (endpoint: string, chainId: number): Promise<EvmLink> =>
  createLink(chainId, http(endpoint, options), http(endpoint, { ...options, batch: { batchSize: 100 } }));

/** The EVM side of a chain over an open connection; it ends with that one. */
export async function openEvmThrough({ rpc, lost, close }: SocketLink, chainId: number): Promise<EvmLink> {
  const request = ({ method, params }: { method: string; params?: unknown[] }): Promise<unknown> =>
    rpc.send(method, params ?? []);
  const link = await createLink(chainId, custom({ request }, options));
  void lost.then(link.close);
  void link.lost.then(close);
  return link;
}
