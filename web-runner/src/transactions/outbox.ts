import { within } from '@/base/within';
import type { ChainSide, Claims, Signed, Submission } from './family';
import type { OwnTransaction } from './ownTransactions';

/** After this silence nobody knows whether the node has the bytes: they are sent again, and the user need not wait. */
export const SUBMIT_LIMIT = 10_000;
/** How long nodes may need until they count what was sent. */
const NEWS_TRAVEL = 10_000;

/** The owner of a transaction in the outbox: numbers and coins belong to an account on its chain. */
export const payerOf = ({ chain, address }: Pick<OwnTransaction['item'], 'chain' | 'address'>) => `${chain} ${address}`;

/** Signed bytes that have left, or are about to. */
interface Sending extends Signed {
  /** The chain and the account. */
  payer: string;
  isBusy: boolean;
  /** The message of the last error, and whether it was the same as the one before. */
  message?: string;
  isRepeated: boolean;
  /** Since when a node is known to have them; until then they go out again and again. */
  arrivedAt?: number;
  /** Reports that they have arrived, or the message with which they were refused. */
  settle: (refusal: string | null) => void;
  settled: Promise<string | null>;
}

const isHolding = ({ arrivedAt = Infinity }: Sending) => arrivedAt + NEWS_TRAVEL > Date.now();

/** Amounts, numbers and the marks of a request differ from one answer to the next. */
const withoutDetails = (message: string | undefined) => message?.replace(/\S*\d\S*/g, '');

/**
 * What has left in this run of the page. The same bytes go out until a node has them, or refuses them for certain. Until
 * then they keep their number and their coins: whoever took these would push them out.
 */
export function createOutbox() {
  const sendings = new Map<string, Sending>();
  const isOnTheWay = (id: string) => sendings.has(id) && sendings.get(id)!.arrivedAt === undefined;

  function arrive(id: string): void {
    const sending = sendings.get(id);
    if (!sending) return;
    sending.arrivedAt ??= Date.now();
    sending.settle(null);
  }

  /** Returns null for silence: anything may have become of the bytes. */
  async function send(id: string, side: ChainSide): Promise<Submission | null> {
    const sending = sendings.get(id)!;
    sending.isBusy = true;
    const answer = await within(SUBMIT_LIMIT, side.send(sending.bytes)).catch(() => null);
    sending.isBusy = false;
    if (answer?.status === 'taken') arrive(id);
    else if (answer) {
      sending.isRepeated = withoutDetails(answer.message) === withoutDetails(sending.message);
      sending.message = answer.message;
    }
    return answer;
  }

  function drop(id: string, refusal: string | null = null): void {
    sendings.get(id)?.settle(refusal);
    sendings.delete(id);
  }

  /** What has become of the bytes: null when they have arrived, else the message of the refusal. */
  const whenSettled = (id: string): Promise<string | null> => sendings.get(id)?.settled ?? Promise.resolve(null);

  return {
    put(id: string, payer: string, signed: Signed): void {
      for (const [old, sending] of sendings) if (!isHolding(sending)) sendings.delete(old);
      let settle: Sending['settle'] = () => {};
      const settled = new Promise<string | null>((resolve) => (settle = resolve));
      sendings.set(id, { ...signed, payer, isBusy: false, isRepeated: false, settle, settled });
    },
    send,
    arrive,
    drop,
    isOnTheWay,

    /**
     * Sends bytes again that no node is known to have. `isUnknown`: a node has said that it doesn't know them. After the
     * same error twice in a row that is a refusal after all: nothing is sent, and this returns true.
     */
    async sendAgain(id: string, side: ChainSide, isUnknown: boolean): Promise<boolean> {
      const sending = sendings.get(id);
      if (!sending || sending.isBusy) return false;
      if (!isUnknown || !sending.isRepeated) {
        await send(id, side);
        return false;
      }
      drop(id, sending.message);
      return true;
    },

    whenSettled,

    /** The message of the refusal; null when they have arrived, or when nobody knows soon. */
    findRefusal: (id: string): Promise<string | null> => within(SUBMIT_LIMIT, whenSettled(id)).catch(() => null),

    listOnTheWay: (payer: string): string[] =>
      [...sendings].flatMap(([id, sending]) => (sending.payer === payer && isOnTheWay(id) ? [id] : [])),

    claimsOf(payer: string): Omit<Claims, 'wantedCoins'> {
      const traces = [...sendings.values()]
        .filter((sending) => sending.payer === payer && isHolding(sending))
        .map(({ trace }) => trace);
      return {
        nonces: traces.flatMap(({ nonce }) => nonce ?? []),
        coins: traces.flatMap(({ coins = [] }) => coins),
      };
    },
  };
}

export type Outbox = ReturnType<typeof createOutbox>;
