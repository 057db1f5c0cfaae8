import type EventEmitter from 'eventemitter3';
import { isRecord } from '@/base/isRecord';
import { getId, listenMessage, restartAllHandlers } from '@/core/messages/client';
import { ReservedId, type WebRunnerReply } from '@/core/messages/records/transport';
import { getAppState, onAppStateChange } from '@/platform/app-state';
import type { AppPhase } from '@/platform/app-state/types';
import { deviceEvents } from '@/platform/device-events';
import { platformName } from '@/platform/platform-name';
import type { PageMessage, WebViewRef } from '@/platform/web-view/types';
import { keepCapturedStorage, readBackupRevision, restoreStorageData, triggerBackupOnInit } from './backup';
import { notifyUnstable } from './notifyUnstable';
import { captureStorageScript, type WebRunnerPageInfo } from './pageScripts';
import type { SiteServer } from './siteFiles';
import type { WebRunnerState } from './WebRunnerContext';
import { isOutdatedWebView } from './webViewVersion';

export const NEED_UPDATE_CHROME = 'need_update_chrome';

const PING_PERIOD = 30_000;
const SILENCE_LIMIT = 30_000;
const LONG_ABSENCE = 360_000;
const RETRY_DELAY = 2_000;

export type RunnerEvent = { type: 'active'; backupRevision: number } | { type: 'sleep' };

/** What the provider owns and the handler works on. */
export interface RunnerParts {
  webRef: { current: WebViewRef | null };
  runnerState: WebRunnerState;
  eventEmitter: EventEmitter;
  dispatch: (event: RunnerEvent) => void;
}

type Timer = ReturnType<typeof setTimeout>;

/** A reply that answers something, as an error or a status report does not. */
export function isWebRunnerAlive(reply: Partial<WebRunnerReply>): boolean {
  if (!reply.id || [ReservedId.STATUS, ReservedId.PAGE_INFO, ReservedId.IGNORED].some((id) => id === reply.id))
    return false;
  return reply.response !== undefined || reply.subscription !== undefined;
}

function parse(data: string): unknown {
  try {
    return JSON.parse(data);
  } catch {
    return null;
  }
}

/** Watches the engine's page for the life of the process: its status, its silence, its reloads. */
export class WebRunnerHandler {
  status: 'inactive' | 'activating' | 'active' = 'inactive';
  private parts: RunnerParts | undefined;
  private hasBeenReady = false;
  private lastActiveTime: number | undefined;
  private lastTimeResponse: number | undefined;
  private pingInterval: Timer | undefined;
  private pingTimeout: Timer | undefined;
  private silenceTimeout: Timer | undefined;
  private returnTimeout: Timer | undefined;
  private retryTimeout: Timer | undefined;
  /** Set while the place of a web view whose process has ended is empty. */
  private renewalTimeout: Timer | undefined;
  /** What this load of the page has reported; absent until it reports. */
  private reportedStatus: string | undefined;
  private announcedStatus: string | undefined;

  constructor(private readonly server: Pick<SiteServer, 'ready'> | null) {
    onAppStateChange((state) => this.onAppState(state));
  }

  /**
   * For each new drawing of the app. After a change of the font's size or the language Android draws it again, while
   * the scripts live on. The old web view ends first: two pages must not work on one storage.
   */
  show(parts: RunnerParts) {
    if (this.status === 'active') this.sleep();
    this.parts = parts;
    this.active();
  }

  ping() {
    const envelope = { id: getId(), message: 'mobile(ping)', request: null };
    this.parts?.webRef.current?.injectJavaScript(`window.postMessage(${JSON.stringify(envelope)})`);
  }

  /** Has the page post a copy of its local storage at once. */
  captureStorage() {
    this.parts?.webRef.current?.injectJavaScript(captureStorageScript);
  }

  /** Reloads the page. Requests wait from this moment on, not from the one at which the server has answered. */
  reload() {
    // While the page is being set up there is nothing to reload.
    if (this.status !== 'active') return;
    this.reportedStatus = undefined;
    this.announce('reloading');
    this.afterServer(() => {
      this.parts?.webRef.current?.reload();
      if (getAppState() === 'active') this.startPing();
    });
  }

  startPing() {
    this.stopPing();
    this.lastTimeResponse = undefined;
    this.pingInterval = setInterval(() => {
      this.ping();
      this.pingCheck(3000, 15_000, 3);
    }, PING_PERIOD);
  }

  /** Looks for a sign of life, asks for one up to `retries` times, then reloads the page. */
  pingCheck(delay: number, longestSilence: number, retries: number) {
    let retry = 0;
    const check = () => {
      clearTimeout(this.pingTimeout);
      this.pingTimeout = setTimeout(() => {
        const silence = this.lastTimeResponse === undefined ? null : Date.now() - this.lastTimeResponse;
        // Negative after the clock was put back.
        if (silence !== null && silence >= 0 && silence <= longestSilence) return;
        if (retry < retries) {
          retry += 1;
          this.ping();
          check();
        } else {
          this.reload();
        }
      }, delay);
    };
    check();
  }

  stopPing() {
    clearInterval(this.pingInterval);
    clearTimeout(this.pingTimeout);
    this.clearOutOfResponseTimeTimeout();
  }

  clearOutOfResponseTimeTimeout() {
    clearTimeout(this.silenceTimeout);
  }

  async serverReady(): Promise<true> {
    await this.server?.ready();
    return true;
  }

  active() {
    if (this.status !== 'inactive') return;
    this.status = 'activating';
    this.afterServer(() => {
      // Read for each web view: the one before may have died with changes that only the backup holds.
      this.parts?.dispatch({ type: 'active', backupRevision: readBackupRevision() });
      this.status = 'active';
    });
  }

  sleep() {
    this.stopPing();
    this.reportedStatus = undefined;
    if (this.parts) {
      Object.assign(this.parts.runnerState, { status: 'sleep', url: '', version: '' });
      this.parts.dispatch({ type: 'sleep' });
    }
    this.announce('sleep');
    this.parts?.eventEmitter.emit('sleep');
    this.status = 'inactive';
  }

  /** Puts a new web view in the place of one that no longer works. */
  renew() {
    clearTimeout(this.renewalTimeout);
    this.renewalTimeout = undefined;
    this.sleep();
    this.active();
  }

  /** Also when a page of the browser has crashed: on Android all web views share one process, and die with it. */
  onProcessEnded() {
    clearTimeout(this.renewalTimeout);
    this.renewalTimeout = setTimeout(() => this.renew(), RETRY_DELAY);
  }

  /** The page could not be loaded: its server may have been stopped while the app was away. */
  onLoadError() {
    clearTimeout(this.retryTimeout);
    this.retryTimeout = setTimeout(() => this.reload(), RETRY_DELAY);
  }

  onRunnerMessage({ data }: PageMessage) {
    const message = parse(data);
    if (typeof message !== 'object' || message === null) return;
    if ('backupStorage' in message) {
      if (isRecord(message.backupStorage)) keepCapturedStorage(message.backupStorage);
      return;
    }
    if (isWebRunnerAlive(message)) this.onLifeSign();
    listenMessage(message as WebRunnerReply, this.parts?.eventEmitter, (reply) => this.onOwnReply(reply));
  }

  /** The page is loaded only from a server that is known to be the app's own: another app may sit on its port. */
  private afterServer(proceed: () => void) {
    this.serverReady()
      .then(proceed)
      .catch(() => {
        clearTimeout(this.retryTimeout);
        this.retryTimeout = setTimeout(() => this.afterServer(proceed), RETRY_DELAY);
      });
  }

  private announce(status: string) {
    this.announcedStatus = status;
    this.parts?.eventEmitter.emit('update-status', status);
  }

  private onLifeSign() {
    this.clearOutOfResponseTimeTimeout();
    if (getAppState() !== 'active') return;
    this.lastTimeResponse = Date.now();
    this.silenceTimeout = setTimeout(() => this.announce('out_of_response_time'), SILENCE_LIMIT);
    // The engine reports its status once per load, so nobody else would release the requests that wait since then.
    if (this.announcedStatus === 'out_of_response_time' && this.reportedStatus) this.announce(this.reportedStatus);
  }

  private onOwnReply({ id, response }: WebRunnerReply) {
    if (id === ReservedId.STATUS) this.onStatus((response as { status?: string } | undefined)?.status ?? '');
    if (id === ReservedId.PAGE_INFO) this.onPageInfo(response as WebRunnerPageInfo);
  }

  private onStatus(status: string) {
    // A page reports each status once, and this one last: another page has taken its place without a word, or the old
    // one has spoken once more while it was being reloaded.
    if (this.reportedStatus === 'crypto_ready') this.parts?.eventEmitter.emit('reloading');
    this.reportedStatus = status;
    if (this.parts) this.parts.runnerState.status = status;
    this.announce(status);
    if (status === 'require_restore') {
      restoreStorageData();
      notifyUnstable();
      return;
    }
    if (status !== 'crypto_ready') {
      this.stopPing();
      return;
    }
    // What the last run had no time to back up. The engine has its storage in order only now.
    this.captureStorage();
    if (this.hasBeenReady) restartAllHandlers();
    else triggerBackupOnInit();
    this.hasBeenReady = true;
    this.startPing();
  }

  private onPageInfo({ url, version, userAgent }: WebRunnerPageInfo) {
    if (this.parts) Object.assign(this.parts.runnerState, { url, version, userAgent });
    const isOutdated = platformName === 'android' ? isOutdatedWebView(userAgent) : null;
    if (isOutdated !== null) setTimeout(() => deviceEvents.emit(NEED_UPDATE_CHROME, isOutdated), 500);
  }

  private onAppState(state: AppPhase) {
    clearTimeout(this.returnTimeout);
    if (state !== 'active') {
      this.lastActiveTime = Date.now();
      this.stopPing();
      return;
    }
    if (this.lastActiveTime !== undefined && Date.now() - this.lastActiveTime > LONG_ABSENCE) {
      // A renewal loads the page as well, and timers that ran out in the background fire only now: not both.
      if (!this.renewalTimeout) this.reload();
      return;
    }
    const resume = () => {
      this.ping();
      this.startPing();
    };
    if (this.parts?.runnerState.status === 'crypto_ready') resume();
    else this.returnTimeout = setTimeout(resume, 15_000);
  }
}
