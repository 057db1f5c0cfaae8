import type { ApiPromise } from '@polkadot/api';
import { within } from '@/base/within';
import { openSocket, type SocketLink } from './openSocket';

export interface SubstrateLink extends SocketLink {
  kind: 'substrate';
  /** The chain's own calls and types; made when somebody first asks. */
  api: () => Promise<ApiPromise>;
}

/** Nodes hang up on clients that are silent, and some connections die without a word. */
const SIGN_OF_LIFE = 20_000;
const TIME_LIMIT = 15_000;

/** Opens a chain. An address that leads to another chain than the expected one is refused. */
export async function openSubstrate(
  endpoint: string,
  genesisHash: string,
  signal: AbortSignal,
): Promise<SubstrateLink> {
  const socket = await openSocket(endpoint, signal);
  const { rpc } = socket;
  const pulse = setInterval(() => void within(TIME_LIMIT, rpc.send('system_chain', [])).catch(close), SIGN_OF_LIFE);
  function close(): void {
    clearInterval(pulse);
    socket.close();
  }

  try {
    const found = await rpc.send<string>('chain_getBlockHash', [0]);
    if (genesisHash !== '' && found !== genesisHash) throw new Error('The address leads to another network');
  } catch (error) {
    close();
    throw error;
  }

  let api: Promise<ApiPromise> | undefined;
  return {
    kind: 'substrate',
    rpc,
    lost: socket.lost,
    api() {
      api ??= import('./substrateCodec') // holds packages that the next one needs
        .then(() => import('./substrateApi'))
        .then(({ openApi }) => openApi(rpc));
      api.catch(() => (api = undefined)); // so that the next use tries again
      return api;
    },
    close,
  };
}
