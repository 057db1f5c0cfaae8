import type { ReplyOf, RequestOf, ServedType } from '@/core/messages/contract';
import type { WebRunnerReply, WebRunnerRequest } from '@/core/messages/records/transport';
import { type Page, startEngine } from '../engine';
import { type Database, REBUILDABLE } from '../storage/database';
import type { DurableCopy, Snapshot } from '../storage/durableCopy';
import type { PageStorage } from '../storage/records';

/** What outlives a page: its local storage and what is on disk. */
export interface Device {
  local: Map<string, string>;
  copy: { latest: Snapshot | null };
  large: Map<string, unknown>;
  /** The local storage takes nothing more. */
  isFull?: boolean;
  /** The copy on disk does not answer in time. */
  isSlow?: boolean;
}

export function createDevice(local: Record<string, string> = {}): Device {
  return { local: new Map(Object.entries(local)), copy: { latest: null }, large: new Map() };
}

/** An engine in a page that runs on the device until it has written `writesLeft` times. */
export function openPage(device: Device, writesLeft = Infinity, backupRevision = 0) {
  let left = writesLeft;
  let die = () => {};
  const death = new Promise<void>((resolve) => (die = resolve));
  const isAlive = () => left > 0;
  /** A dead page changes nothing any more. */
  const write = (change: () => void) => {
    if (!isAlive()) return;
    change();
    left -= 1;
    if (!isAlive()) die();
  };

  const storage: PageStorage = {
    get length() {
      return device.local.size;
    },
    key: (index) => [...device.local.keys()][index] ?? null,
    getItem: (key) => device.local.get(key) ?? null,
    setItem(key, text) {
      if (device.isFull) throw new Error('Setting the value exceeded the quota');
      write(() => device.local.set(key, text));
    },
    removeItem: (key) => device.local.has(key) && write(() => device.local.delete(key)),
  };
  const copy: DurableCopy = {
    async read() {
      if (device.isSlow) throw new Error('The request took too long');
      return device.copy.latest;
    },
    write: async (snapshot) => write(() => (device.copy.latest = snapshot)),
  };
  const database: Database = {
    get: async (key) => device.large.get(key),
    set: async (key, value) => write(() => device.large.set(key, value)),
    setAll: async (content) =>
      write(() => {
        for (const [key, value] of Object.entries(content)) device.large.set(key, value);
      }),
    addMissing: async (content) =>
      write(() => {
        for (const [key, value] of Object.entries(content)) if (!device.large.has(key)) device.large.set(key, value);
      }),
    remove: async (...keys) => write(() => keys.forEach((key) => device.large.delete(key))),
    keys: async (start) => [...device.large.keys()].filter((key) => key.startsWith(start)),
    find: async (start, most) =>
      [...device.large]
        .filter(([key]) => key.startsWith(start))
        .toSorted(([one], [other]) => (one < other ? -1 : 1))
        .slice(0, most)
        .map(([, value]) => value),
    all: async () => Object.fromEntries([...device.large].filter(([key]) => !key.startsWith(REBUILDABLE))),
  };

  /** All that the engine posted while the page lived, the oldest first. */
  const posted: WebRunnerReply[] = [];
  const listeners = new Set<() => void>();
  const post: Page['post'] = (reply) => {
    if (!isAlive()) return;
    posted.push(JSON.parse(JSON.stringify(reply)) as WebRunnerReply);
    for (const listener of listeners) listener();
  };

  /** The page can still say why. */
  const reload = () =>
    void setTimeout(() => {
      left = 0;
      die();
    });

  const { receive, tick } = startEngine(
    { storage, copy, database, backupRevision, post, reload },
    { version: '1', networkModes: { ethereum: 'testnet', bitcoin: 'mainnet' } },
  );

  function waitFor(isWanted: (reply: WebRunnerReply) => boolean): Promise<WebRunnerReply> {
    return new Promise((resolve) => {
      const look = () => {
        const found = posted.find(isWanted);
        if (!found) return;
        listeners.delete(look);
        resolve(found);
      };
      listeners.add(look);
      look();
    });
  }

  let count = 0;
  /** Sends a request of the app, or of the page at `origin`, and returns its answer; never settles in a dead page. */
  async function ask<Type extends ServedType>(
    type: Type,
    request: RequestOf<Type>,
    origin?: string,
  ): Promise<ReplyOf<Type>> {
    const id = `.${++count}`;
    receive({ id, message: type, request, ...(origin !== undefined && { origin }) });
    const { response, error } = await waitFor((reply) => reply.id === id && !('subscription' in reply));
    if (error !== undefined) throw new Error(error);
    return response;
  }

  return {
    ask,
    /** Sends a message as it is. Settles when the page has dealt with it, as far as it can at once. */
    async send(message: WebRunnerRequest): Promise<void> {
      receive(message);
      await new Promise((resolve) => setTimeout(resolve));
    },
    /** What went out under these ids, the oldest first. */
    answersTo: (...ids: string[]) => posted.filter(({ id }) => ids.includes(id)),
    tick,
    isAlive,
    /** Settles when the page has died, or has left to be reloaded. */
    death,
    status: (status: string) =>
      waitFor(({ id, response }) => id === '0' && (response as { status?: string }).status === status),
  };
}

export type TestPage = ReturnType<typeof openPage>;
