import { cryptoWaitReady } from '@polkadot/util-crypto';
import { isJson } from '@/base/isJson';
import type { WebRunnerReply, WebRunnerRequest, WebRunnerStatus } from '@/core/messages/records/transport';
import { ReservedId } from '@/core/messages/records/transport';
import { type Areas, createAreas } from './areas';
import type { NetworkModes } from './settings/networkModes';
import { createBackup, restoreBackup } from './storage/backup';
import type { Database } from './storage/database';
import type { DurableCopy } from './storage/durableCopy';
import { APPLICATION, KEYRING, openRecords, type PageStorage, REVISION } from './storage/records';
import type { AreaHandlers, ControlType } from './transport/call';
import { createTransport } from './transport/transport';

/** What the engine needs from the page that it runs in. */
export interface Page {
  storage: PageStorage;
  database: Database;
  copy: DurableCopy;
  /** Of the app's backup when the page's web view was made; 0 without one. */
  backupRevision: number;
  /** Sends an answer or a report to the app. */
  post: (reply: WebRunnerReply) => void;
  /** Reloads the page. */
  reload: () => void;
}

export interface BuildSettings {
  version: string;
  networkModes: NetworkModes;
}

export interface Engine {
  /** Takes a request of the app. */
  receive: (request: WebRunnerRequest) => void;
  /** To be called every `TICK_MS`. */
  tick: () => void;
  /** The network may be back: chains that could not be reached are tried again at once. */
  reconnect: () => void;
}

/** Well below the 30 s of silence after which the app takes the engine for dead. */
export const TICK_MS = 10_000;

export function startEngine(page: Page, { version, networkModes }: BuildSettings): Engine {
  const { post, database } = page;
  const report = (status: WebRunnerStatus) => post({ id: ReservedId.STATUS, response: { status } });

  try {
    page.storage.setItem(APPLICATION, JSON.stringify({ version }));
  } catch {
    // The storage is full. The version is only shown to people: the wallet must open all the same.
  }
  const records = openRecords(page.storage, page.copy, page.reload);
  const isCryptoReady = cryptoWaitReady();
  let areas: Areas | undefined;
  /** There only while the engine waits for the app's backup. */
  let endWait: (() => void) | undefined;
  /** From then on the page gives no sign of life, so that the app reloads it. */
  let hasFailed = false;

  async function start(): Promise<Areas['handlers']> {
    const opened = await records;
    // A damaged record must not pass for an empty one: the user would make a new password, and the keys under the old one
    // would be lost. And where the phone is nearly full, the page's own copies may lack what the app has backed up.
    const isOutdated = Number(opened.get(REVISION)) < page.backupRevision;
    if (isOutdated || !isJson(opened.get(KEYRING))) {
      const isRestored = new Promise<void>((resolve) => (endWait = resolve));
      report('require_restore');
      await isRestored;
    }
    if (!(await isCryptoReady)) throw new Error('The cryptography could not be loaded');
    areas = createAreas(opened, database, networkModes);
    report('crypto_ready');
    return areas.handlers;
  }

  const control: AreaHandlers<ControlType> = {
    'mobile(ping)': () => {
      if (hasFailed) throw new Error('The wallet could not be started');
      return 'mobile:ping';
    },
    'mobile(storage.backup)': async () => createBackup(await records, database),
    'mobile(storage.restore)': async (backup) => {
      const opened = await records;
      if (!endWait) throw new Error('The wallet already has its storage');
      // When this fails the engine goes on waiting: an empty wallet would soon take the place of the app's backup.
      const isRestored = restoreBackup(opened, database, backup);
      endWait(); // what is not on disk yet can be read already
      endWait = undefined;
      await isRestored;
      return true;
    },
  };

  const handlers = start();
  handlers.catch(() => (hasFailed = true));

  return {
    receive: createTransport({
      post,
      control,
      areas: handlers,
      onAppRequest: (type) => areas?.autoLock.onRequest(type),
    }),
    tick() {
      if (hasFailed) return;
      post({ id: ReservedId.HEARTBEAT, response: 'mobile:ping' });
      areas?.autoLock.tick();
    },
    reconnect: () => areas?.connections().hurry(),
  };
}
