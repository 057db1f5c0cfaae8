import { type Blockchain, setStorage } from '@acala-network/chopsticks';

/**
 * Changes the chain's storage under its newest block and tells whoever watches it. Both in one go: the library compares
 * with what the newest subscriber has read, so one who came in between would keep the news from all the others.
 */
export async function changeStorage(chain: Blockchain, storage: Parameters<typeof setStorage>[1]): Promise<void> {
  // The last of those that hear of a head, right before the storage's watchers.
  const last = chain.headState.subscribeHead(() => setStorage(chain, storage));
  await chain.headState.setHead(chain.head);
  chain.headState.unsubscribeHead(last);
}
