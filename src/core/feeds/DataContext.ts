import { createContext } from 'react';
import type { LazyMessageHandle } from '@/core/messages/client';
import type { RootState } from '@/core/store/store';

export type SliceName = keyof RootState;

/** A source of data for the store: a subscription of the engine, or a fetch, which has no `unsub`. */
export interface Feed extends LazyMessageHandle {
  name: string;
  /** The slices that it fills. */
  relatedStores: SliceName[];
  /** Otherwise it starts when a screen first waits for one of its slices. */
  isStartImmediately?: boolean;
  unsub?: () => void;
}

export interface DataHandler extends Feed {
  isSubscription: boolean;
  isStarted: boolean;
}

/** Knows all feeds by name, starts them, and lets a screen wait for the slices that it needs. */
export class DataRegistry {
  handlerMap: Record<string, DataHandler> = {};
  /** Names of the feeds of each slice, in the order in which they were added. */
  storeDependencies: Partial<Record<SliceName, string[]>> = {};
  awaitRequestsCache: Record<string, Promise<true>> = {};

  /** A feed whose name is taken is ignored. Returns an operation that removes the name's feed. */
  addHandler = (feed: Feed): (() => void) => {
    const { name } = feed;
    if (!this.handlerMap[name]) {
      const handler = { ...feed, isSubscription: Boolean(feed.unsub), isStarted: false };
      this.handlerMap[name] = handler;
      for (const store of feed.relatedStores) (this.storeDependencies[store] ??= []).push(name);
      if (feed.isStartImmediately) start(handler);
    }
    return () => this.removeHandler(name);
  };

  removeHandler = (name: string): void => {
    const handler = this.handlerMap[name];
    if (!handler) return;
    handler.unsub?.();
    for (const store of handler.relatedStores) {
      this.storeDependencies[store] = this.storeDependencies[store]?.filter((other) => other !== name);
    }
    delete this.handlerMap[name];
  };

  /**
   * Resolves once every feed of the slices has answered, and rejects when one fails. The same list gets the same
   * promise, also a failed one, until `renew` asks again; that also repeats the fetches.
   */
  awaitStores = (stores: SliceName[], renew = false): Promise<true> => {
    const key = stores.join('-');
    const known = this.awaitRequestsCache[key];
    if (known && !renew) return known;

    const names = new Set(stores.flatMap((store) => this.storeDependencies[store] ?? []));
    const handlers = Array.from(names, (name) => this.handlerMap[name]).filter((handler) => handler !== undefined);
    for (const handler of handlers) {
      if (!handler.isStarted || (renew && !handler.isSubscription)) start(handler);
    }
    const wait = Promise.all(handlers.map(({ promise }) => promise)).then(() => true as const);
    this.awaitRequestsCache[key] = wait;
    return wait;
  };
}

function start(handler: DataHandler): void {
  handler.start();
  handler.isStarted = true;
}

export const DataContext = createContext(new DataRegistry());
