import { cryptoWaitReady } from '@polkadot/util-crypto';

import type { WebRunnerReply, WebRunnerRequest, WebRunnerStatus } from '@/core/messages/records/transport';
import { ReservedId } from '@/core/messages/records/transport';

import { type Areas, createAreas } from './areas';
import { KEYRING } from './keyring/keyringRecords';
import type { NetworkModes } from './settings/networkModes';
import { createBackup, restoreBackup } from './storage/backup';
import type { Database } from './storage/database';
import type { DurableCopy } from './storage/durableCopy';
import { APPLICATION, openRecords, type PageStorage } from './storage/records';
import type { AreaHandlers, ControlType } from './transport/call';
import { createTransport } from './transport/transport';

/** What the engine needs of the page that it runs in. */
export interface Page {
  storage: PageStorage;
  database: Database;
  copy: DurableCopy;
  /** Sends an answer or a report to the app. */
  post: (reply: WebRunnerReply) => void;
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
}

/** Well below the 30 s of silence after which the app takes the engine for dead. */
export const TICK_MS = 10_000;

export function startEngine(page: Page, { version, networkModes }: BuildSettings): Engine {
  const { post, database } = page;
  const report = (status: WebRunnerStatus) => post({ id: ReservedId.STATUS, response: { status } });

  page.storage.setItem(APPLICATION, JSON.stringify({ version }));
  const records = openRecords(page.storage, page.copy);
  const isCryptoReady = cryptoWaitReady();
  let areas: Areas | undefined;
  /** There only while the engine waits for the app's backup. */
  let endWait: (() => void) | undefined;

  async function start(): Promise<Areas['handlers']> {
    const opened = await records;
    if (opened.get(KEYRING) === null) {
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
    'mobile(ping)': () => 'mobile:ping',
    'mobile(storage.backup)': async () => createBackup(await records, database),
    'mobile(storage.restore)': async (backup) => {
      const finish = endWait;
      if (!finish) throw new Error('The wallet has its storage already');
      endWait = undefined;
      const isRestored = restoreBackup(await records, database, backup);
      finish(); // what is not on disk yet can be read already
      await isRestored;
      return true;
    },
  };

  return {
    receive: createTransport({
      post,
      control,
      areas: start(),
      onAppRequest: (type) => areas?.autoLock.onRequest(type),
    }),
    tick() {
      post({ id: ReservedId.HEARTBEAT, response: 'mobile:ping' });
      areas?.autoLock.tick();
    },
  };
}
