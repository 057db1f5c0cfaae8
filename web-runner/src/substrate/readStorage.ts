import { hexToU8a, u8aToBigInt, u8aToHex } from '@polkadot/util';
import type { SocketLink } from './openSocket';

interface ChangeSet {
  changes: [key: string, value: string | null][];
}

/** Nodes take and return only this much at once. */
const PAGE = 1000;

/** What lies under some keys, in their order; null for nothing. */
export async function readStorage(
  { rpc }: Pick<SocketLink, 'rpc'>,
  keys: readonly string[],
): Promise<(Uint8Array | null)[]> {
  const pages = Array.from({ length: Math.ceil(keys.length / PAGE) }, (_, page) =>
    rpc.send<ChangeSet[]>('state_queryStorageAt', [keys.slice(page * PAGE, (page + 1) * PAGE)]),
  );
  const found = new Map((await Promise.all(pages)).flat().flatMap(({ changes }) => changes));
  return keys.map((key) => {
    const value = found.get(key);
    return typeof value === 'string' ? hexToU8a(value) : null;
  });
}

/** The number in the first bytes of a value. */
export const readNumber = (value: Uint8Array | null | undefined, length: number): bigint =>
  value && value.length >= length ? u8aToBigInt(value.subarray(0, length), { isLe: true }) : 0n;

/** Asks the runtime something whose answer is one number of this many bytes. */
export async function askRuntime(
  { rpc }: Pick<SocketLink, 'rpc'>,
  method: string,
  question: Uint8Array,
  length: number,
): Promise<bigint> {
  return readNumber(hexToU8a(await rpc.send<string>('state_call', [method, u8aToHex(question)])), length);
}

const LOOK_AGAIN = 30_000;
const RETRY = 90_000;

/** Calls the listener at once, and whenever something changes under the keys. Returns the function that ends it. */
function watchStorage(link: SocketLink, keys: readonly string[], listener: () => void): () => void {
  const { rpc } = link;
  if (!rpc.hasSubscriptions) {
    listener();
    const timer = setInterval(listener, LOOK_AGAIN);
    return () => clearInterval(timer);
  }
  const [kind, begin, end] = ['state_storage', 'state_subscribeStorage', 'state_unsubscribeStorage'] as const;
  const subscription = rpc.subscribe(kind, begin, [keys], listener);
  subscription.catch(link.close); // the connection is of no use, and opened again
  return () => void subscription.then((id) => rpc.unsubscribe(kind, end, id)).catch(() => false);
}

/**
 * Reports what `read` returns, now and whenever something under the keys has changed; of several answers the newest.
 * `every`: ms between looks at what changes elsewhere, too. Returns the function that ends it.
 */
export function followStorage<Value>(
  link: SocketLink,
  keys: readonly string[],
  read: () => Promise<Value>,
  report: (value: Value) => void,
  every?: number,
): () => void {
  let newest = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  async function look(): Promise<void> {
    const turn = (newest += 1);
    clearTimeout(retry);
    try {
      const value = await read();
      if (turn === newest) report(value);
    } catch {
      if (turn === newest) retry = setTimeout(look, RETRY);
    }
  }

  const stop = watchStorage(link, keys, () => void look());
  const timer = every === undefined ? undefined : setInterval(look, every);
  return () => {
    newest = Infinity;
    clearInterval(timer);
    clearTimeout(retry);
    stop();
  };
}

/** The keys that begin with this; all of them unless `most` is given. */
export async function readKeys({ rpc }: Pick<SocketLink, 'rpc'>, prefix: string, most = Infinity): Promise<string[]> {
  const keys: string[] = [];
  for (;;) {
    const count = Math.min(PAGE, most - keys.length);
    const page = await rpc.send<string[]>('state_getKeysPaged', [prefix, count, keys.at(-1) ?? prefix]);
    keys.push(...page);
    if (page.length < PAGE) return keys;
  }
}
