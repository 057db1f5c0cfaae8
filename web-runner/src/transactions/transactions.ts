import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicStatus, type ExtrinsicType } from '@/base/enums/transaction';
import { NOTHING_SENT } from '@/base/errors/signingErrors';
import type { ChainInfo } from '@/chain-registry/types';
import type { AmountData } from '@/core/messages/records/balances';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import type { InternalTransaction, TransactionResponse, TypedTxData } from '@/core/messages/records/transactions';
import type { Networks } from '../chains/networks';
import type { Asker } from '../confirmations/askForSignature';
import { type Approval, FinalError, type Queue } from '../confirmations/queue';
import type { Connections } from '../connections/connections';
import { toHistory } from '../history/toHistory';
import { shownAddress, type StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import type { Records } from '../storage/records';
import { dispatch } from './dispatch';
import { createEarlierOnes } from './earlierOnes';
import { amountOf } from './exactAmount';
import {
  type ChainCall,
  type ChainSide,
  type Claims,
  type Draft,
  type FamilyName,
  noClaims,
  type Signed,
} from './family';
import { createFollower } from './follow';
import { checkFunds, type Terms } from './funds';
import { openSide } from './openSide';
import { payerOf } from './outbox';
import { isOutdated } from './outdated';
import { createOwnTransactions, type OwnTransaction, withoutRefused } from './ownTransactions';
import { inTime, problem, toResponse } from './problems';
import { noTerms, type Sources } from './sources';

/** What an area wants done: the call for the chain, and what the user reads about it. */
export type Order = TypedTxData & {
  /** Slug of the chain that carries it out. */
  chain: string;
  /** The paying account, in any of its writings. */
  from: string;
  call: ChainCall;
  /**
   * What leaves the account besides the fee: the amount in the history, and what the account must have. `mayBeAll`: the
   * token's minimum need not stay.
   */
  spends?: { token: string; amount: bigint; mayBeAll?: boolean };
  /** Who gets it, and what else the history shows. */
  to?: string;
  info?: TransactionHistoryItem['additionalInfo'];
  /** What the history calls it, if not by `extrinsicType`. */
  historyType?: ExtrinsicType;
  /** The amount in the history where nothing is spent: that of an approval. */
  historyAmount?: AmountData;
  /** From this time on it must not be signed any more, in ms: a quote has ended. */
  aliveUntil?: number;
  /** It is not done with its block: the area reports by `conclude` what has come of it. */
  goesOn?: boolean;
  /** What makes it the same as another one from this account; `data` unless given. */
  sameAs?: readonly unknown[];
  /** Throws a `Problem` when the area has a reason not to go on. It runs while the chain is asked for the fee. */
  check?: (terms: Terms) => Promise<void>;
};

/** Lets the tasks under one key wait for one another. */
function createTurns() {
  const last = new Map<string, Promise<unknown>>();
  return <Result>(key: string, task: () => Promise<Result>): Promise<Result> => {
    const done = (last.get(key) ?? Promise.resolve()).then(task, task);
    last.set(key, done);
    return done;
  };
}

interface Areas {
  sources: Sources;
  records: Records;
  /** Where the older ones go. */
  archive: (transactions: readonly OwnTransaction[]) => Promise<void>;
  queue: Queue;
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  openChain?: typeof openSide;
}

const { QUEUED, PROCESSING, TIMEOUT } = ExtrinsicStatus;

/** What is being made or waits for the user. */
interface Wish {
  /** The chain and the account. */
  payer: string;
  /** As the user sees it, once it is made. */
  draft?: Draft;
  /** Makes and shows it again, with the newest number, coins and fee. */
  renew: () => Promise<void>;
}

const accepted = (id: string): TransactionResponse => ({ id, errors: [], warnings: [] });

/** What makes a transaction the same as another one. */
const marksOf = ({ chain, extrinsicType, data, sameAs = [data] }: Order, { address }: StoredAccount) =>
  sameAs.map((each) => JSON.stringify([chain, address, extrinsicType, each]));

/**
 * One life for every transaction: checked, shown, signed, written down, sent and followed to its end. After the signature
 * the same bytes may go out any number of times, but nothing is ever signed again in their place.
 */
export function createTransactions(areas: Areas) {
  const { sources, records, archive, queue, keyring, networks, connections, openChain = openSide } = areas;
  const own = createOwnTransactions(records, archive);
  /** Marks of what is being made or waits for the user. */
  const inHand = new Set<string>();
  const wishes = new Set<Wish>();

  const inTurn = createTurns();

  function chainOf(slug: string): ChainInfo {
    const chain = networks().maps.get().chainInfoMap[slug];
    if (!chain) throw problem(BasicTxErrorType.CHAIN_DISCONNECTED);
    return chain;
  }

  const open = async (slug: string, family: FamilyName): Promise<ChainSide> =>
    openChain(await connections().use(slug), chainOf(slug), family);

  const follower = createFollower(own, open);
  const { checkLate, findReplaced } = createEarlierOnes(own, follower);
  /** What belonged only to accounts that are gone goes too, once it is finished. */
  function forgetOthers(): void {
    const isInHistory = (each: OwnTransaction) =>
      toHistory(each, keyring.accounts.get(), keyring.bitcoinNetwork).length > 0;
    void own.keepOnly((each) => each.isOpen || isInHistory(each));
  }
  keyring.accounts.watch(forgetOthers);
  forgetOthers();

  function claimsFor(wish: Wish): Claims {
    const others = [...wishes].filter((other) => other !== wish && other.payer === wish.payer);
    return { ...follower.outbox.claimsOf(wish.payer), wantedCoins: others.flatMap(({ draft }) => draft?.coins ?? []) };
  }

  /** Another device has to sign the next number. */
  function renewOthers(sent: Wish): void {
    for (const wish of wishes)
      if (wish !== sent && wish.payer === sent.payer && wish.draft?.join) void wish.renew().catch(() => undefined);
  }

  /** Returns the transaction's id. Without an asker the wallet itself wants it. */
  async function make(requestId: string, order: Order, account: StoredAccount, asker?: Asker): Promise<string> {
    const { chain, call, spends, check, extrinsicType, data } = order;
    const address = shownAddress(account, keyring.bitcoinNetwork);
    const payer = payerOf({ chain, address });
    const record = keyring.recordOf(account.address);
    const source = sources.find(account.address, chain, spends?.token);
    const inCoin = (value: bigint) => amountOf(source.coin, value);
    const marks = marksOf(order, account);

    let replaced: readonly OwnTransaction[] = [];
    async function prepare(): Promise<Draft> {
      replaced = await findReplaced(marks, !asker);
      const side = await open(chain, call.family);
      // What was refused need not be outbid.
      const traces = replaced.map(({ trace, isRefused }) => (isRefused ? { ...trace, price: undefined } : trace));
      const drafting = side.draft({ account, record, replaced: traces, claims: claimsFor(wish) }, call);
      drafting.catch(() => undefined); // what the account lacks says more than the node's refusal to estimate
      // On Bitcoin the draft itself chooses the coins that pay, and fails when there are too few.
      if (call.family === 'bitcoin') {
        await check?.(noTerms);
        return drafting;
      }
      const funds = await sources.readFunds(source);
      const amount = spends?.amount ?? 0n;
      if (amount > funds.token.free) throw problem(BasicTxErrorType.NOT_ENOUGH_BALANCE);
      const [ready] = await Promise.all([drafting, check?.(funds)]);
      checkFunds({ ...funds, ...(spends?.mayBeAll && { tokenMinimum: 0n }), amount, fee: inCoin(ready.fee) });
      return ready;
    }

    const id = asker?.id ?? queue.newId();
    const describe = ({ question, fee, isFeeTooHigh = false }: Draft) => ({
      ...question,
      ...(asker && { record: { ...question.record, url: asker.url, isInternal: false } }),
      transaction: {
        extrinsicType,
        data,
        chain,
        address,
        estimateFee: { ...inCoin(fee), tooHigh: isFeeTooHigh },
      } as InternalTransaction,
    });
    let earlier: Draft | undefined;
    const wish: Wish = {
      payer,
      // One after the other: two that are made at once would choose the same coins.
      renew: () =>
        inTurn(`${payer} draft`, async () => {
          const draft = await inTime(prepare());
          earlier = wish.draft;
          wish.draft = draft;
          queue.replace(id, describe(draft));
        }),
    };

    async function sign(draft: Draft, signature: string | undefined): Promise<Signed> {
      const claims = claimsFor(wish);
      if (!signature) return draft.sign(() => keyring.secretOf(account.address), claims);
      if (!draft.join) throw new Error('This request cannot be signed on another device');
      // The device may have read the code that was shown before.
      const before = earlier;
      return draft.join(signature, claims).catch((error: unknown) => {
        if (isOutdated(error) || !before?.join) throw error;
        return before.join(signature, claims);
      });
    }

    async function signAndSend(draft: Draft, { signature, begin }: Approval): Promise<string> {
      if (Date.now() >= (order.aliveUntil ?? Infinity)) throw new FinalError('Quote timeout');
      const side = await open(chain, call.family);
      await follower.hurry(payer);
      const signed = await sign(draft, signature).catch(async (error: unknown) => {
        if (isOutdated(error)) await wish.renew();
        throw error;
      });
      const item = {
        chain,
        address,
        direction: 'send',
        type: order.historyType ?? extrinsicType,
        from: address,
        to: order.to ?? '',
        status: QUEUED,
        transactionId: id,
        fee: inCoin(draft.fee),
        amount: spends ? amountOf(source.asset, spends.amount) : order.historyAmount,
        ...(order.info && { additionalInfo: order.info }),
      } as OwnTransaction['item'];
      // One that got through while the user was reading has left its number to the next: this would pay again.
      await checkLate(replaced, { item, trace: signed.trace });
      const outcome = order.goesOn ? PROCESSING : undefined;
      await dispatch(
        { own, follower, side, begin },
        { ...signed, item, family: call.family, requestId, marks, outcome },
      );
      renewOthers(wish);
      return id;
    }

    wishes.add(wish);
    try {
      await wish.renew();
      return await queue.ask({
        ...describe(wish.draft!),
        id,
        ...(asker && { asker: asker.topic, onWithdraw: asker.onCancel }),
        // One after the other: two at a time would take the same number or the same coins.
        approve: (approval) => inTurn(payer, () => signAndSend(wish.draft!, approval)),
      });
    } finally {
      wishes.delete(wish);
    }
  }

  /** Refuses what is the same as one that is being made, waits for the user or is on its way. */
  async function makeOnce(requestId: string, order: Order): Promise<string> {
    const account = keyring.find(order.from);
    const marks = marksOf(order, account);
    if (marks.some((mark) => inHand.has(mark))) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    for (const mark of marks) inHand.add(mark);
    try {
      return await make(requestId, order, account);
    } finally {
      for (const mark of marks) inHand.delete(mark);
    }
  }

  return {
    own: withoutRefused(own.list),

    /** Ends one that went on behind its block. */
    async conclude(id: string, outcome: ExtrinsicStatus, info: Order['info']): Promise<void> {
      const known = own.find(id);
      if (known)
        await own.update(id, {
          outcome,
          item: { ...known.item, status: outcome, additionalInfo: info } as OwnTransaction['item'],
        });
    },

    /** The most that the network will take for a call, without asking the user anything. */
    async readFee({ chain, from, call }: Pick<Order, 'chain' | 'from' | 'call'>): Promise<bigint> {
      const account = keyring.find(from);
      const side = await open(chain, call.family);
      const record = keyring.recordOf(account.address);
      return (await side.draft({ account, record, replaced: [], claims: noClaims }, call)).fee;
    },

    /**
     * The hash that answers a request from outside which has been carried out: a restart has swallowed the answer, and the
     * request comes again. Look for it first: since then the site may have changed its network, or lost its account.
     */
    findHash: ({ requestId }: Asker): string | undefined =>
      own.list.get().find((each) => each.requestId === requestId && each.item.status !== TIMEOUT)?.trace.hash,

    /**
     * Asks the user for a site's transaction and returns its hash, even when the node is silent: it is known before.
     * Sites may ask for equal ones. Throws what the node has said.
     */
    async submitForSite(order: Order, asker: Asker): Promise<string> {
      const id = await make(asker.requestId, order, keyring.find(order.from), asker);
      return own.find(id)?.trace.hash ?? '';
    },

    /** Asks the user for the transaction that the app has requested, and carries it out. Answers in any case. */
    submit: (requestId: string, order: Order): Promise<TransactionResponse> =>
      makeOnce(requestId, order).then(accepted, toResponse),

    /** The answer to a request of an earlier run, which has died before it could give it. */
    async findAnswer(requestId: string): Promise<TransactionResponse> {
      const sent = own.list.get().find((each) => each.requestId === requestId && !each.isRefused);
      if (!sent) throw new Error(NOTHING_SENT);
      const id = sent.item.transactionId;
      const refusal = await follower.outbox.findRefusal(id);
      return refusal === null ? accepted(id) : toResponse(new Error(refusal));
    },
  };
}

export type Transactions = ReturnType<typeof createTransactions>;
