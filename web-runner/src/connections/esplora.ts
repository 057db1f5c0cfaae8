import { disconnected } from '@/base/errors/disconnected';
import { fetchWithin } from '@/base/fetchWithin';
import { wait } from '@/base/wait';
import { type BlockWatch, createBlockWatch } from './blockWatch';
import { createLoss, type ChainLink } from './link';

/** A Bitcoin network behind an HTTP service of the common kind. */
export interface BitcoinLink extends ChainLink {
  kind: 'bitcoin';
  /** The JSON answer to a path such as "/address/…". */
  get: (path: string) => Promise<unknown>;
  /** A transaction's bytes in hexadecimal. A payment may need hundreds: a busy service is asked again for a while. */
  getTransaction: (txid: string) => Promise<string>;
  /** Hands a signed transaction in, in hexadecimal. Throws only when the service has not judged it. */
  send: (transaction: string) => Promise<{ isTaken: boolean; message: string }>;
  blocks: BlockWatch;
}

const TIME_LIMIT = 10_000;
/** The status of an answer to somebody who asks too often. */
const TOO_MANY = 429;
const REFUSED = 'The Bitcoin service refused the request';
const ASK_EVERY = 6_000;
/** Coins that are on their way make no block: they are looked for this often. */
const LOOK_AGAIN = 60_000;
/** The service limits how often it is called: no more than this many calls run at a time. */
const AT_ONCE = 4;
/** In ms: what it has refused for that reason is asked for again after these pauses. */
const PAUSES = [1_000, 2_000, 4_000, 8_000];
const BUSY = 'The Bitcoin service is busy. Please try again later';

/** Runs the tasks one after the other in a few lanes. */
function createLanes(count: number) {
  const lanes = Array.from({ length: count }, () => Promise.resolve<unknown>(undefined));
  let next = 0;
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const lane = next++ % count;
    const done = lanes[lane]!.then(task, task);
    lanes[lane] = done.catch(() => undefined);
    return done;
  };
}

/** The first block of the main network; test networks have others. */
const MAIN_GENESIS = '000000000019d6689c085ae165831e934ff763ae46a2a6c172b3f1b60a8ce26f';

/** Some addresses end with a slash. */
const withoutSlash = (address: string) => address.replace(/\/+$/, '');

/** The Bitcoin network behind an address; null for anything else. */
export async function readBitcoinNetwork(address: string): Promise<'mainnet' | 'testnet' | null> {
  const { ok, text } = await fetchWithin(TIME_LIMIT, `${withoutSlash(address)}/block-height/0`);
  if (!ok || !/^[\da-f]{64}$/.test(text.trim())) return null;
  return text.trim() === MAIN_GENESIS ? 'mainnet' : 'testnet';
}

export async function openEsplora(address: string): Promise<BitcoinLink> {
  const endpoint = withoutSlash(address);
  const { lost, lose } = createLoss();
  const inLane = createLanes(AT_ONCE);

  async function ask(path: string, isPatient = false, [pause, ...laterPauses] = PAUSES): Promise<string> {
    const since = Date.now();
    const answer = await fetchWithin(TIME_LIMIT, endpoint + path).catch((error: unknown) => {
      // Browsers often keep the status of a refusal from a page: it looks like a failure. Silence is no refusal.
      const mayBeRefusal = navigator.onLine && Date.now() - since < TIME_LIMIT / 2;
      if (isPatient && mayBeRefusal && pause !== undefined) return null;
      throw error;
    });
    if (!answer || answer.status === TOO_MANY) {
      if (pause === undefined) throw new Error(BUSY);
      await wait(pause);
      return ask(path, isPatient, laterPauses);
    }
    const { ok, status, text } = answer;
    // An HTML page comes from a gateway, not from the service.
    if (status >= 500 || text.startsWith('<')) throw disconnected();
    if (ok) return text;
    throw new Error(text.slice(0, 200) || REFUSED);
  }

  const get = async (path: string) => JSON.parse(await inLane(() => ask(path))) as unknown;

  async function send(transaction: string): Promise<{ isTaken: boolean; message: string }> {
    const { ok, status, text } = await fetchWithin(TIME_LIMIT, `${endpoint}/tx`, { method: 'POST', body: transaction });
    // An HTML page comes from a gateway, not from the service.
    if (!ok && (status !== 400 || text.startsWith('<'))) throw new Error(text.slice(0, 200) || REFUSED);
    return { isTaken: ok, message: text.slice(0, 200) };
  }

  async function askHeight(): Promise<string> {
    const height = await get('/blocks/tip/height');
    if (!Number.isInteger(height)) throw new Error('This is not a Bitcoin service');
    return `${String(height)} ${Math.floor(Date.now() / LOOK_AGAIN)}`;
  }

  await askHeight();
  const blocks = createBlockWatch({ ask: askHeight, every: ASK_EVERY, onLost: lose });
  return {
    kind: 'bitcoin',
    lost,
    get,
    getTransaction: (txid) => inLane(() => ask(`/tx/${txid}/hex`, true)),
    send,
    blocks,
    close() {
      blocks.stop();
      lose();
    },
  };
}
