import { REJECTED, TOO_MANY_REQUESTS } from '@/base/errors/pageErrors';
import { cutName, isDeeper, siteLimits } from '@/base/siteLimits';
import {
  bitcoinFeedKinds,
  commonFeedKinds,
  emptyConfirmations,
  type QueuesOf,
} from '@/core/messages/records/confirmationKinds';
import type { ConfirmationKind, RequestByConfirmationKind } from '@/core/messages/records/confirmations';
import type { RestingSite } from '@/core/messages/records/pages';
import type { InternalTransaction, InternalTransactionMap } from '@/core/messages/records/transactions';
import { createState, derive, type Source } from '../state/observable';

const GONE = 'This request is no longer waiting';
const BUSY = 'This request is already being carried out';

/** Thrown by whoever carries a request out when another try makes no sense: it ends with this text for both sides. */
export class FinalError extends Error {}

/** What comes with the user's approval. */
export interface Approval {
  /** Made by another device: "0x" hex. To be verified before anything is done with it. */
  signature?: string;
  /** The accounts that a site may see. */
  accounts?: string[];
  /**
   * To be called right before what can't be undone, such as sending. It throws when the request was refused or withdrawn
   * meanwhile; afterwards it can't be any more.
   */
  begin: () => void;
}

export type Answer = Omit<Approval, 'begin'>;

type RecordOf<Kind extends ConfirmationKind> = Omit<RequestByConfirmationKind[Kind], 'id'>;

export interface Question<Kind extends ConfirmationKind, Result> {
  kind: Kind;
  record: RecordOf<Kind>;
  /** The queue makes one, unless the peer's own id has to be kept. */
  id?: string;
  /** Whose question it is, where the address in the record is only a claim. */
  asker?: string;
  /** What the wallet's own request is about; the popup gets it before the request. */
  transaction?: InternalTransaction;
  /** Carries the request out, once at a time. When it throws, the request goes on waiting for another try. */
  approve: (approval: Approval, id: string) => Promise<Result> | Result;
  /** Receives the function that withdraws the request; `onCancel` of the asking call fits. */
  onWithdraw?: (withdraw: () => void) => void;
}

interface Waiting {
  kind: ConfirmationKind;
  /** The page's address; "" for the wallet's own requests. */
  url: string;
  /** The site that it counts for; "" for the wallet itself. */
  asker: string;
  /** Of the record, in characters: the popup gets all of it. */
  length: number;
  /** "asked" → "approved" → "begun"; back to "asked" when carrying it out has failed. */
  stage: 'asked' | 'approved' | 'begun';
  approve: (approval: Approval) => Promise<unknown>;
  settle: (outcome: Promise<unknown>) => void;
}

type Queues = Readonly<QueuesOf<ConfirmationKind>>;

function without<Value>(table: Readonly<Record<string, Value>>, id: string): Record<string, Value> {
  const { [id]: _gone, ...others } = table;
  return others;
}

/** Of a fixed width, since the popup shows requests in the order of their ids as texts. */
function createIds() {
  let count = 0;
  return () => `${Date.now()}.${String(count++ % 1_000_000).padStart(6, '0')}`;
}

function siteOf(url: string): string {
  try {
    return new URL(url).host;
  } catch {
    return url;
  }
}

/**
 * A site with its subdomains, which cost it nothing. Neighbours under a common suffix such as "co.uk" count together, too:
 * that is better than a list of suffixes with a gap.
 */
function familyOf(url: string): string {
  const host = siteOf(url).replace(/\.?(:\d+)?$/, '');
  return /^[\d.]+$/.test(host) ? host : host.split('.').slice(-2).join('.');
}

/** All that waits for the user's decision, whoever asks: sites, connected dApps and the wallet itself. */
export function createQueue() {
  const queues = createState<Queues>(emptyConfirmations);
  const transactions = createState<InternalTransactionMap>({});
  const waiting = new Map<string, Waiting>();
  const newId = createIds();
  /** By asker: refusals in a row, until when it may not ask, and whether it has tried to. */
  const refusals = new Map<string, { count: number; restsUntil: number; hasTried?: boolean }>();
  const restingSite = createState<RestingSite>({ site: '', until: 0 });

  const put = (kind: ConfirmationKind, table: Readonly<Record<string, unknown>>) =>
    queues.set({ ...queues.get(), [kind]: table });

  /** Ends a request: its record leaves the popup's feed before the transaction's does. */
  function end(id: string, outcome: Promise<unknown>): void {
    const ended = waiting.get(id);
    if (!ended) return;
    waiting.delete(id);
    put(ended.kind, without<unknown>(queues.get()[ended.kind], id));
    if (transactions.get()[id]) transactions.set(without(transactions.get(), id));
    ended.settle(outcome);
  }

  function find(kind: ConfirmationKind, id: string): Waiting {
    const found = waiting.get(id);
    if (found?.kind !== kind) throw new Error(GONE);
    return found;
  }

  /** Ends what is not being carried out yet. */
  function endAll(isMeant: (request: Waiting) => boolean, reason: Error): void {
    for (const [id, request] of Array.from(waiting))
      if (isMeant(request) && request.stage !== 'begun') end(id, Promise.reject(reason));
  }

  /** Throws when an asker has to wait, or would fill the queue. */
  function checkRoom(asker: string, url: string, length: number): void {
    const refusal = refusals.get(asker);
    const isResting = refusal !== undefined && Date.now() < refusal.restsUntil;
    if (isResting && !refusal.hasTried) {
      refusal.hasTried = true;
      restingSite.set({ site: cutName(siteOf(url)), until: refusal.restsUntil });
    }
    const others = Array.from(waiting.values()).filter((request) => request.asker === asker);
    const total = others.reduce((sum, request) => sum + request.length, length);
    if (isResting || others.length >= siteLimits.waiting.count || total > siteLimits.waiting.length)
      throw new Error(TOO_MANY_REQUESTS);
  }

  /** A site that asks again after each refusal would trap the user in the popup. */
  function noteRefusal(asker: string): void {
    const count = (refusals.get(asker)?.count ?? 0) + 1;
    if (count < siteLimits.refusals.count) {
      refusals.set(asker, { count, restsUntil: 0 });
      return;
    }
    refusals.set(asker, { count: 0, restsUntil: Date.now() + siteLimits.refusals.rest });
    endAll((request) => request.asker === asker, new Error(TOO_MANY_REQUESTS));
  }

  /** Asks the user. Settles with what `approve` returned, or fails with "Rejected by user". */
  async function ask<Kind extends ConfirmationKind, Result>(question: Question<Kind, Result>): Promise<Result> {
    const { kind, record, id = newId(), transaction, approve: carryOut, onWithdraw } = question;
    const url = 'url' in record && typeof record.url === 'string' ? record.url : '';
    const { asker = familyOf(url) } = question;
    if (asker !== '' && isDeeper(record, siteLimits.depth)) throw new Error('This is too deeply nested to be shown');
    const length = asker === '' ? 0 : JSON.stringify(record).length;
    if (asker !== '') checkRoom(asker, url, length);
    if (waiting.has(id)) throw new Error(BUSY);
    return new Promise<Result>((resolve) => {
      waiting.set(id, {
        kind,
        url,
        asker,
        length,
        stage: 'asked',
        approve: async (approval) => carryOut(approval, id),
        settle: (outcome) => resolve(outcome as Promise<Result>),
      });
      if (transaction) transactions.set({ ...transactions.get(), [id]: transaction });
      put(kind, { ...queues.get()[kind], [id]: { ...record, id } });
      onWithdraw?.(() => {
        if (waiting.get(id)?.stage !== 'begun') end(id, Promise.reject(new Error(REJECTED)));
      });
    });
  }

  /** Shows a request again: what it is about has changed while it waits. */
  function replace<Kind extends ConfirmationKind>(
    id: string,
    { kind, record, transaction }: Pick<Question<Kind, unknown>, 'kind' | 'record' | 'transaction'>,
  ): void {
    if (waiting.get(id)?.kind !== kind) return;
    if (transaction) transactions.set({ ...transactions.get(), [id]: transaction });
    put(kind, { ...queues.get()[kind], [id]: { ...record, id } });
  }

  /** Carries a request out. An error means that it still waits, or that it has ended with this message. */
  async function approve(kind: ConfirmationKind, id: string, answer: Answer = {}): Promise<void> {
    const request = find(kind, id);
    if (request.stage !== 'asked') throw new Error(BUSY);
    request.stage = 'approved';
    refusals.delete(request.asker);
    const begin = () => {
      if (waiting.get(id) !== request) throw new Error(GONE);
      request.stage = 'begun';
    };
    try {
      const result = await request.approve({ ...answer, begin });
      end(id, Promise.resolve(result));
    } catch (error) {
      request.stage = 'asked';
      if (error instanceof FinalError) end(id, Promise.reject(error));
      throw error;
    }
  }

  /** Works also while the request is being prepared after a yes, and with a locked keyring. */
  function refuse(kind: ConfirmationKind, id: string): void {
    const { stage, asker } = find(kind, id);
    if (stage === 'begun') throw new Error(BUSY);
    end(id, Promise.reject(new Error(REJECTED)));
    if (asker !== '') noteRefusal(asker);
  }

  /** Ends all that a site has asked for and that is not being carried out. */
  function refuseSite(url: string, reason: Error): void {
    const site = siteOf(url);
    endAll((request) => siteOf(request.url) === site, reason);
  }

  /** The requests of some kinds by kind and id; the same object while none of them changes. */
  function kindsOf<Kind extends ConfirmationKind>(kinds: readonly Kind[]): Source<Pick<Queues, Kind>> {
    const pick = (all: Queues) => Object.fromEntries(kinds.map((kind) => [kind, all[kind]])) as Pick<Queues, Kind>;
    let last = pick(queues.get());
    return derive(queues, (all) => {
      if (kinds.some((kind) => last[kind] !== all[kind])) last = pick(all);
      return last;
    });
  }

  function listOf<Kind extends ConfirmationKind>(kind: Kind): Source<RequestByConfirmationKind[Kind][]> {
    const toList = (table: Queues[Kind]) => Object.values<RequestByConfirmationKind[Kind]>(table);
    const table = derive(queues, (all) => all[kind]);
    return { get: () => toList(table.get()), watch: (listener) => table.watch((next) => listener(toList(next))) };
  }

  return {
    newId,
    ask,
    replace,
    approve,
    refuse,
    refuseSite,
    /** The record of a waiting request. */
    read: <Kind extends ConfirmationKind>(kind: Kind, id: string): RequestByConfirmationKind[Kind] | undefined =>
      queues.get()[kind][id],
    transactions: transactions as Source<InternalTransactionMap>,
    restingSite: restingSite as Source<RestingSite>,
    listOf,
    confirmations: kindsOf(commonFeedKinds),
    bitcoinConfirmations: kindsOf(bitcoinFeedKinds),
  };
}

export type Queue = ReturnType<typeof createQueue>;
