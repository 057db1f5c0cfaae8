/*
 * Builds an event emitter and a request function over the page's channel. Requests go straight to
 * the wallet, while events come from comparing each state the wallet pushes with the one before.
 * The subscription for those states starts with the first listener, so a page that never listens
 * opens none.
 */
import type { EvmState } from '@/core/messages/records/pages';
import { ask, share } from './channel';

type Listener = (value: unknown) => void;

interface Answer {
  result?: unknown;
  error?: { code: number; message: string; data?: unknown };
}

/** What the libraries of EVM sites expect of a wallet. */
export function createEvmProvider() {
  const listeners = new Map<string, Set<Listener>>();
  const followState = share('evm(events.subscribe)', {});
  let state: EvmState | undefined;
  let isFollowing = false;

  const emit = (event: string, value: unknown) => {
    // Goes through a copy, so a listener added while the event is being told isn't called for that
    // same event.
    for (const listener of Array.from(listeners.get(event) ?? [])) {
      try {
        listener(value);
      } catch (error) {
        // The others must hear of it too.
        setTimeout(() => {
          throw error;
        });
      }
    }
  };

  // The first state is a starting point: many sites reload on an event, and would never come to rest.
  const take = (next: EvmState) => {
    const last = state;
    state = next;
    if (!last) return;
    if (last.chainId !== next.chainId) emit('chainChanged', next.chainId);
    // Compares the joined text because each push may bring a new array with the same accounts.
    // Order counts too: `a,b` turning into `b,a` is a change.
    if (last.accounts.join() !== next.accounts.join()) emit('accountsChanged', next.accounts);
  };

  const request = async ({ method, params }: { method: string; params?: unknown }): Promise<unknown> => {
    // A call can fail in two ways: `ask` itself rejects, or the answer arrives with an `error`
    // inside, whose code and data are copied onto the thrown error.
    const { result, error } = (await ask('evm(request)', { method, params })) as Answer;
    if (error) throw Object.assign(new Error(error.message), error);
    return result;
  };

  return {
    isMetaMask: false,
    request,
    enable: () => request({ method: 'eth_requestAccounts' }),
    on(event: string, listener: Listener) {
      listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
      if (!isFollowing) followState(take);
      isFollowing = true;
      return this;
    },
    removeListener(event: string, listener: Listener) {
      listeners.get(event)?.delete(listener);
      return this;
    },
  };
}

export type EvmProvider = ReturnType<typeof createEvmProvider>;
