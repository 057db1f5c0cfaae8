/*
 * Routes WalletConnect messages: linking and disconnecting go straight to the service, while the
 * answer to a proposal goes through the confirmation queue, addressed by request kind and id.
 */
import type { Queue } from '../confirmations/queue';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { WalletConnect } from './walletConnect';

/** Links, proposals and sessions of dApps elsewhere. The feed of proposals is that of the queue. */
export const createWalletConnectHandlers = (walletConnect: WalletConnect, queue: Queue) =>
  ({
    'pri(walletConnect.session.subscribe)': feed(walletConnect.sessions),
    'pri(walletConnect.connect)': ({ uri }) => walletConnect.connect(uri),
    'pri(walletConnect.session.approve)': async ({ id, accounts }) => {
      // Awaited so that a failed approval rejects this call rather than answering true.
      await queue.approve('connectWCRequest', id, { accounts });
      return true;
    },
    'pri(walletConnect.session.reject)': ({ id }) => {
      // Nothing is awaited here, so the answer follows once refuse returns.
      queue.refuse('connectWCRequest', id);
      return true;
    },
    'pri(walletConnect.session.disconnect)': ({ topic }) => walletConnect.disconnect(topic),
  }) satisfies Partial<AreaHandlers>;
