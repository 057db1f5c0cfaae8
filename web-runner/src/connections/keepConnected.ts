import { within } from '@/base/within';
import { API_AUTO_CONNECT_MS, API_CONNECT_TIMEOUT, API_MAX_RETRY } from '@/chain-registry/constants';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import type { ChainLink } from './link';

interface Options<Opened extends ChainLink> {
  /** Has to give up and clean up when the signal aborts. */
  open: (signal: AbortSignal) => Promise<Opened>;
  /** How long the other side is left alone after all attempts have failed. */
  retryAfter: number;
  /** Called at every change; the link is there exactly while the status is "CONNECTED". */
  onChange: (status: _ChainConnectionStatus, link: Opened | null) => void;
}

export interface Keeper {
  /** Ends a pause between two attempts: the user does not want to wait. */
  hurry: () => void;
  stop: () => void;
}

const { CONNECTED, CONNECTING, DISCONNECTED, UNSTABLE } = _ChainConnectionStatus;

/**
 * Keeps a connection open until it is stopped. The first attempts follow one another soon. After them, and after a
 * connection that breaks soon after it was opened, the other side is asked at long intervals only.
 */
export function keepConnected<Opened extends ChainLink>({ open, retryAfter, onChange }: Options<Opened>): Keeper {
  const end = new AbortController();
  let current: Opened | undefined;
  let hurry = () => {};

  const pause = (time: number) =>
    new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, time);
      hurry = () => {
        clearTimeout(timer);
        resolve();
      };
    });

  async function openOnce(): Promise<Opened> {
    const attempt = new AbortController();
    const abort = () => attempt.abort();
    end.signal.addEventListener('abort', abort);
    const opening = open(attempt.signal);
    try {
      return await within(API_CONNECT_TIMEOUT, opening);
    } catch (error) {
      abort();
      // It may still come, when nobody wants it any more.
      opening.then(
        (late) => late.close(),
        () => undefined,
      );
      throw error;
    } finally {
      end.signal.removeEventListener('abort', abort);
    }
  }

  async function tryToOpen(): Promise<Opened | null> {
    for (let retries = 0; !end.signal.aborted; retries++) {
      try {
        return await openOnce();
      } catch {
        if (retries === API_MAX_RETRY) return null;
        await pause(API_AUTO_CONNECT_MS);
      }
    }
    return null;
  }

  async function keep(): Promise<void> {
    while (!end.signal.aborted) {
      const link = await tryToOpen();
      if (end.signal.aborted) {
        link?.close();
        return;
      }
      if (!link) {
        onChange(DISCONNECTED, null);
        await pause(retryAfter);
        continue;
      }
      const since = Date.now();
      current = link;
      onChange(CONNECTED, link);
      await link.lost;
      link.close();
      if (end.signal.aborted) return;
      onChange(UNSTABLE, null);
      if (Date.now() - since < retryAfter) await pause(retryAfter);
    }
  }

  onChange(CONNECTING, null);
  void keep();

  return {
    hurry: () => hurry(),
    stop() {
      end.abort();
      hurry();
      current?.close();
    },
  };
}
