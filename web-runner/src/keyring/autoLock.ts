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
    const limit = settings.get().autoLockTime * MINUTE;
    const unused = Date.now() - lastUse;
    // A clock that was put back doesn't tell how long it was. By seconds, phones correct theirs in the middle of the use.
    const isUnknown = unused < -MINUTE;
    if (limit > 0 && (isUnknown || unused >= limit)) keyring.lock();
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
