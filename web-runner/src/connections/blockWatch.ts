import { within } from '@/base/within';
import type { ChainLink } from './link';

/** After this many failures in a row the other side counts as lost. */
const FAILURE_LIMIT = 3;
/** In ms: an answer that has begun and never ends would keep the watch waiting for ever. */
const STALLED_AFTER = 60_000;

interface Options {
  /** Asks for what changes with each block. */
  ask: () => Promise<unknown>;
  /** The time between two questions in ms. */
  every: number;
  onLost: ChainLink['close'];
}

export interface BlockWatch {
  /** Calls `read` at once and after each new block. A read that fails is made up for at the next question. */
  watch: (read: () => Promise<void>) => () => void;
  stop: () => void;
}

/** For chains that are asked over HTTP. While nobody watches, nothing is asked. */
export function createBlockWatch({ ask, every, onLost }: Options): BlockWatch {
  const readers = new Set<() => Promise<void>>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest: unknown;
  let failures = 0;

  async function look(): Promise<void> {
    try {
      const block = await within(STALLED_AFTER, ask());
      if (block !== latest) await within(STALLED_AFTER, Promise.all([...readers].map((read) => read())));
      latest = block;
      failures = 0;
    } catch {
      failures += 1;
      if (failures === FAILURE_LIMIT) onLost();
    }
    plan();
  }

  function plan(): void {
    clearTimeout(timer);
    if (readers.size > 0 && failures < FAILURE_LIMIT) timer = setTimeout(() => void look(), every);
  }

  async function begin(read: () => Promise<void>): Promise<void> {
    try {
      const [block] = await within(STALLED_AFTER, Promise.all([ask(), read()]));
      latest ??= block;
    } catch {
      latest = undefined; // whatever the next question brings is news then
    }
    plan();
  }

  return {
    watch(read) {
      readers.add(read);
      void begin(read);
      return () => {
        readers.delete(read);
        if (readers.size === 0) clearTimeout(timer);
      };
    },
    stop() {
      readers.clear();
      clearTimeout(timer);
    },
  };
}
