import { ExtrinsicStatus } from '@/base/enums/transaction';
import { FinalError } from '../confirmations/queue';
import type { ChainSide, Signed } from './family';
import type { Follower } from './follow';
import type { OwnTransaction, OwnTransactions } from './ownTransactions';

const { SUBMITTING, PROCESSING, TIMEOUT } = ExtrinsicStatus;

/** In characters; a payment from 300 small coins fits. Longer bytes don't outlive a restart: the records hold the keys. */
const LONGEST_KEPT = 100_000;

/** Signed bytes with all that has to be known of them before they leave. */
export interface Parcel extends Signed, Pick<OwnTransaction, 'item' | 'family' | 'requestId' | 'marks' | 'outcome'> {}

interface Means {
  own: OwnTransactions;
  follower: Follower;
  side: ChainSide;
  /** Called right before they are written down; throws when it is not to be. */
  begin: () => void;
}

/** From the signed bytes on: writes them down and sends them. Throws a `FinalError` only when the node has refused them. */
export async function dispatch(
  { own, follower, side, begin }: Means,
  { bytes, trace, item, family, requestId, marks, outcome }: Parcel,
): Promise<void> {
  const { outbox } = follower;
  const id = item.transactionId;
  const entry: OwnTransaction = {
    item: { ...item, status: SUBMITTING, time: Date.now(), extrinsicHash: trace.hash, origin: 'app' },
    family,
    trace,
    requestId,
    marks,
    isOpen: true,
    ...(outcome && { outcome }),
    ...(bytes.length <= LONGEST_KEPT && { bytes }),
  };
  begin();
  await own.add(entry).catch(async (error: unknown) => {
    await own.remove(id).catch(() => undefined); // nothing has left
    throw error;
  });
  void follower.entrust(entry, bytes);
  const answer = await outbox.send(id, side);
  if (answer && answer.status !== 'taken') {
    // A gateway may have sent it twice and passed on the second answer, or an error of its own.
    const isKnown = await follower.isKnown(id).catch(() => undefined);
    if (answer.status === 'refused' && isKnown === false) {
      outbox.drop(id);
      // Another node may still know better: a repeat has to look for it first.
      await own.update(id, { item: { ...entry.item, status: TIMEOUT }, isRefused: true }).catch(() => undefined);
      throw new FinalError(answer.message);
    }
    // What has become of it is usually clear soon.
    const refusal = await outbox.findRefusal(id);
    if (refusal !== null) throw new FinalError(refusal);
  }
  // Meanwhile it may have been seen in a block. The money is on its way: a full storage must not make this a failure,
  // which the user would answer with a second payment.
  if (own.find(id)?.item.status === SUBMITTING)
    await own.update(id, { item: { ...entry.item, status: PROCESSING } }).catch(() => undefined);
}
