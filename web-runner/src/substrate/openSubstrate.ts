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

  function refuse(): never {
    close();
    throw new Error('The address leads to another network');
  }

  const found = await rpc.send<string>('chain_getBlockHash', [0]).catch((error: unknown) => {
    close();
    throw error;
  });
  if (genesisHash !== '' && found !== genesisHash) refuse();

  async function makeApi(): Promise<ApiPromise> {
    await import('./substrateCodec'); // holds packages that the next one needs
    const { openApi } = await import('./substrateApi');
    const made = await openApi(rpc);
    // It has asked for itself, and what it makes is signed for the chain that it was told.
    return made.genesisHash.toHex() === found ? made : refuse();
  }

  let api: Promise<ApiPromise> | undefined;
  return {
    kind: 'substrate',
    rpc,
    lost: socket.lost,
    api() {
      api ??= makeApi();
      api.catch(() => (api = undefined)); // so that the next use tries again
      return api;
    },
    close,
  };
}
