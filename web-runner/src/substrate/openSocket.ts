import { HttpProvider } from '@polkadot/rpc-provider/http';
import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import { WsProvider } from '@polkadot/rpc-provider/ws';
import { createLoss, type Link } from '../connections/link';

export interface SocketLink extends Link {
  /** Sends requests in the form that nodes of all kinds understand. */
  rpc: ProviderInterface;
}

const TIME_LIMIT = 15_000;

export async function openSocket(endpoint: string, signal: AbortSignal): Promise<SocketLink> {
  if (endpoint.startsWith('http')) {
    const { lost, lose } = createLoss();
    return { rpc: new HttpProvider(endpoint), lost, close: lose };
  }
  // The signal tells its end only once: whoever comes later would open what nobody closes.
  if (signal.aborted) throw new Error('The network is no longer asked for');
  const rpc = new WsProvider(endpoint, false, {}, TIME_LIMIT);
  const close = () => void rpc.disconnect();
  signal.addEventListener('abort', close);
  const isOpen = new Promise<void>((resolve, reject) => {
    rpc.on('connected', resolve);
    rpc.on('disconnected', () => reject(new Error('The network does not answer')));
  });
  await rpc.connect();
  await isOpen;
  const lost = new Promise<void>((resolve) => void rpc.on('disconnected', resolve));
  return { rpc, lost, close };
}
