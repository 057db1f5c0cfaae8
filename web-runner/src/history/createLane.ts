import { CRON_REFRESH_HISTORY_INTERVAL } from '@/base/intervals';

const FIRST_PAUSE = 30_000;
/** An index learns of a new block some seconds after the chain's nodes: when to look again while there is no news, in ms. */
const NEWS_DELAYS = [2_000, 4_000, 10_000, 30_000];

interface Wish {
  /** When to ask, by `performance.now()`: the phone's clock may be put back. */
  at: number;
  /** How often news have been looked for in vain; absent for the regular look. */
  tries?: number;
}

/**
 * Asks one source for one account after the other. Each is looked up again after its time, or soon when there must be news
 * of it. A source that fails is left alone, longer each time.
 */
export function createLane(read: (address: string) => Promise<{ isNew: boolean }>) {
  const wishes = new Map<string, Wish>();
  let failures = 0;
  let pausedUntil = 0;
  let isBusy = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function ask(address: string, { tries }: Wish): Promise<void> {
    // A wish that comes up meanwhile must not get lost.
    const next: Wish = { at: performance.now() + CRON_REFRESH_HISTORY_INTERVAL };
    wishes.set(address, next);
    try {
      const { isNew } = await read(address);
      failures = 0;
      const delay = tries === undefined || isNew ? undefined : NEWS_DELAYS[tries + 1];
      if (delay !== undefined && wishes.get(address) === next)
        wishes.set(address, { at: performance.now() + delay, tries: tries! + 1 });
    } catch {
      pausedUntil = performance.now() + Math.min(FIRST_PAUSE * 2 ** failures, CRON_REFRESH_HISTORY_INTERVAL);
      failures += 1;
      if (wishes.get(address) === next) wishes.set(address, { at: pausedUntil });
    }
  }

  function plan(): void {
    clearTimeout(timer);
    const [first] = [...wishes].toSorted(([, a], [, b]) => a.at - b.at);
    if (isBusy || !first) return;
    const run = () => {
      isBusy = true;
      void ask(...first).finally(() => {
        isBusy = false;
        plan();
      });
    };
    timer = setTimeout(run, Math.max(first[1].at, pausedUntil) - performance.now());
  }

  return {
    /** Looks after these accounts, and no others. */
    follow(addresses: readonly string[]): void {
      for (const address of wishes.keys()) if (!addresses.includes(address)) wishes.delete(address);
      for (const address of addresses) if (!wishes.has(address)) wishes.set(address, { at: performance.now() });
      plan();
    },
    /** Something has happened to the account. */
    expectNews(address: string): void {
      if (!wishes.has(address)) return;
      wishes.set(address, { at: performance.now() + NEWS_DELAYS[0]!, tries: 0 });
      plan();
    },
  };
}

export type Lane = ReturnType<typeof createLane>;
