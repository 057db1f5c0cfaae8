import { RpcCoder } from '@polkadot/rpc-provider/coder';
import { HttpProvider } from '@polkadot/rpc-provider/http';
import type { JsonRpcResponse, ProviderInterface } from '@polkadot/rpc-provider/types';
import { WsProvider } from '@polkadot/rpc-provider/ws';
import { disconnected } from '@/base/errors/disconnected';
import { fetchWithin } from '@/base/fetchWithin';
import { createLoss, type ChainLink } from '../connections/link';
import { cutMessage } from '../evm/nodeError';

export interface SocketLink extends ChainLink {
  /** Sends requests in the form that nodes of all kinds understand. */
  rpc: ProviderInterface;
}

const TIME_LIMIT = 15_000;

/** What the provider itself has to say has no code, unlike a node's answer. */
function withReadableErrors<Provider extends ProviderInterface>(rpc: Provider): Provider {
  const send = rpc.send.bind(rpc);
  rpc.send = <Answer>(...request: Parameters<ProviderInterface['send']>) =>
    send<Answer>(...request).catch((error: Error) => {
      if (!('code' in error)) throw disconnected();
      error.message = cutMessage(error.message);
      throw error;
    });
  return rpc;
}

/** By itself the library would wait for ever, and read an endless answer. */
function createHttpProvider(endpoint: string): ProviderInterface {
  const rpc = new HttpProvider(endpoint);
  const coder = new RpcCoder();
  const headers = { 'Content-Type': 'application/json' };
  rpc.send = async <Answer>(method: string, params: unknown[]) => {
    const [, body] = coder.encodeJson(method, params);
    const { text } = await fetchWithin(TIME_LIMIT, endpoint, { method: 'POST', headers, body });
    return coder.decodeResponse<Answer>(JSON.parse(text) as JsonRpcResponse<Answer>);
  };
  return rpc;
}

export async function openSocket(endpoint: string, signal: AbortSignal): Promise<SocketLink> {
  if (endpoint.startsWith('http')) {
    const { lost, lose } = createLoss();
    return { rpc: withReadableErrors(createHttpProvider(endpoint)), lost, close: lose };
  }
  // The signal fires only once: whoever listens later would miss it, and open what nobody closes.
  if (signal.aborted) throw new Error('The network is no longer needed');
  const rpc = withReadableErrors(new WsProvider(endpoint, false, {}, TIME_LIMIT));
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
