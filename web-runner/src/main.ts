import './page/polyfills';
import { BACKUP_REVISION, type WebRunnerReply } from '@/core/messages/records/transport';
import './page/limitedSocket';
import './page/sharedPackages';
import { startEngine, TICK_MS } from './engine';
import { indexedDatabase } from './page/indexedDatabase';
import type { NetworkModes } from './settings/networkModes';
import { isRequest } from './transport/transport';

// Filled in by the build.
declare const ENGINE_VERSION: string;
declare const NETWORK_MODES: NetworkModes;

/** The web view's channel to the app. */
interface AppChannel {
  ReactNativeWebView?: {
    postMessage(text: string): void;
    /** Only the browser build sets it, where the whole page is a frame of the app. */
    isWholePage?: boolean;
  };
}

function post(reply: WebRunnerReply): void {
  (window as AppChannel).ReactNativeWebView?.postMessage(JSON.stringify(reply));
}

function start(): void {
  const backupRevision = Number(new URLSearchParams(location.search).get(BACKUP_REVISION));

  const engine = startEngine(
    { storage: localStorage, ...indexedDatabase, backupRevision, post, reload: () => location.reload() },
    { version: ENGINE_VERSION, networkModes: NETWORK_MODES },
  );

  window.addEventListener('message', ({ source, data }: MessageEvent<unknown>) => {
    if (source === window && isRequest(data)) engine.receive(data);
  });
  window.addEventListener('online', engine.reconnect);
  setInterval(engine.tick, TICK_MS);
}

// Inside a foreign page nothing runs: it could lay its own buttons over this one, and two engines would share the keys.
if (window.top === window || (window as AppChannel).ReactNativeWebView?.isWholePage) start();
