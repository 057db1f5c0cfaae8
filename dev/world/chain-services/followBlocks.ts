/*
 * Opens a Substrate node and hands its blocks, with their events, to a callback one at a time.
 * Every new head extends a single promise chain, so two reads never overlap.
 */
import { ApiPromise, WsProvider } from '@polkadot/api';
import type { EventRecord } from '@polkadot/types/interfaces';

export interface ReadBlock {
  number: number;
  hash: string;
  events: EventRecord[];
}

export const openChain = (port: number) =>
  ApiPromise.create({ provider: new WsProvider(`ws://127.0.0.1:${port}`), noInitWarn: true });

/** Reads each block once, in order. */
export async function followBlocks(api: ApiPromise, onBlock: (block: ReadBlock) => Promise<void> | void) {
  let read = 0;
  let reading = Promise.resolve();
  async function readUpTo(newest: number) {
    // If 4 was read last and head 7 arrives, 5, 6 and 7 follow in turn.
    for (let number = read + 1; number <= newest; number++) {
      const hash = await api.rpc.chain.getBlockHash(number);
      const events = (await (await api.at(hash)).query.system.events()) as unknown as EventRecord[];
      await onBlock({ number, hash: hash.toHex(), events });
      // Moves on only after onBlock is done, so a block that failed is tried again at the next
      // head.
      read = number;
    }
  }
  await api.rpc.chain.subscribeNewHeads((head) => {
    const fail = (error: Error) => console.error(`A block could not be read: ${error.message}`);
    // The catch keeps the chain usable: a rejected promise would skip all later reads.
    reading = reading.then(() => readUpTo(head.number.toNumber())).catch(fail);
  });
}
