import type { AutoLockTime } from '@/core/messages/records/settings';
import type { Source } from '../state/observable';
import type { Keyring } from './keyring';

const MINUTE = 60_000;

/** The app sends these by itself: they are no sign of a user. */
const isAutomatic = (type: string) => type.startsWith('mobile(') || /subscri|requests/i.test(type);

/**
 * Locks the keyring after the time without use. For the lock times "never" (-1) and "always" (0) there is nothing to do:
 * with "always" the app itself locks.
 */
export function createAutoLock(keyring: Keyring, settings: Source<{ autoLockTime: AutoLockTime }>) {
  let lastUse = Date.now();

  function lockIfDue(): void {
    lastUse = Math.min(lastUse, Date.now()); // a clock that is put back must not keep the wallet open
    const limit = settings.get().autoLockTime * MINUTE;
    if (limit > 0 && Date.now() - lastUse >= limit) keyring.lock();
  }

  return {
    /** To be called every few seconds. */
    tick: lockIfDue,
    /** To be called before a request is served: no clock ticks while the phone sleeps. */
    onRequest(type: string): void {
      lockIfDue();
      if (!isAutomatic(type)) lastUse = Date.now();
    },
  };
}
