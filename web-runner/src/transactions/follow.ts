import { ExtrinsicStatus } from '@/base/enums/transaction';
import { within } from '@/base/within';
import type { ChainSide, FamilyName, Sighting } from './family';
import type { OwnTransaction, OwnTransactions } from './ownTransactions';

const { PROCESSING, SUCCESS, FAIL, TIMEOUT, UNKNOWN } = ExtrinsicStatus;

/** Without an end of its own a transaction counts as lost after this time. It may still get through. */
const PATIENCE = 30 * 60_000;
/** No node keeps a transaction for longer. */
const FORGOTTEN_AFTER = 14 * 24 * 60 * 60_000;
const LOOK_LIMIT = 20_000;
const MINUTE = 60_000;

/** How long a transaction is left alone between two looks: the user watches the new ones. */
export function pauseFor(age: number): number {
  if (age < 2 * MINUTE) return 1_000;
  return age < PATIENCE ? 15_000 : 5 * MINUTE;
}

/** What a look at the chain says of a transaction. */
export function judge({ item, outcome }: OwnTransaction, sighting: Sighting, age: number): Partial<OwnTransaction> {
  if (sighting.status === 'inBlock') {
    const { blockNumber, blockHash, isFinal, isSuccess, fee } = sighting;
    const status = isSuccess === null ? UNKNOWN : isSuccess ? (outcome ?? SUCCESS) : FAIL;
    const paid = item.fee && fee !== undefined && { fee: { ...item.fee, value: fee.toString() } };
    return { item: { ...item, ...paid, status, blockNumber, blockHash }, isOpen: !isFinal };
  }
  if (sighting.status === 'dead') return { item: { ...item, status: TIMEOUT }, isOpen: false };
  const isLost = item.status === TIMEOUT || age >= PATIENCE;
  // A block that held it may have been taken back.
  const { blockNumber: _number, blockHash: _hash, ...waiting } = item;
  return { item: { ...waiting, status: isLost ? TIMEOUT : PROCESSING }, isOpen: true };
}

/** Whether only one of the two can ever get into the chain. */
export function areRivals(one: OwnTransaction, other: OwnTransaction): boolean {
  if (one.item.transactionId === other.item.transactionId || one.item.chain !== other.item.chain) return false;
  const { nonce, coins = [] } = one.trace;
  const isSameNumber = nonce !== undefined && nonce === other.trace.nonce && one.item.address === other.item.address;
  return isSameNumber || coins.some((coin) => other.trace.coins?.includes(coin));
}

/**
 * Follows every unfinished transaction to its end, also those of earlier runs. They are looked up by their hash; only
 * bytes that no node has confirmed are sent once more, and only while the page lives.
 */
export function createFollower(own: OwnTransactions, open: (chain: string, family: FamilyName) => Promise<ChainSide>) {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const unheard = new Map<string, string>();
  const searched = new Map<string, number>();

  async function look(id: string): Promise<void> {
    const { item, family, trace } = own.find(id)!;
    if (Date.now() - (item.time ?? 0) >= FORGOTTEN_AFTER) {
      await own.update(id, { item: { ...item, status: TIMEOUT }, isOpen: false });
      return;
    }
    const side = await open(item.chain, family);
    const sighting = await side.look({ ...trace, birth: searched.get(id) ?? trace.birth });
    const current = own.find(id);
    if (!current) return;
    if (sighting.status === 'nowhere') {
      if (sighting.searchedTo !== undefined) searched.set(id, sighting.searchedTo);
      const bytes = unheard.get(id);
      if (bytes) await side.send(bytes).then(() => unheard.delete(id)); // a refusal says only that it came too late
    }
    const next = judge(current, sighting, Date.now() - (item.time ?? 0));
    if (JSON.stringify({ ...current, ...next }) !== JSON.stringify(current)) await own.update(id, next);
    if (sighting.status !== 'inBlock') return;
    const beaten = own.list.get().filter((other) => other.isOpen && areRivals(current, other));
    for (const { item: lost } of beaten)
      await own.update(lost.transactionId, { item: { ...lost, status: TIMEOUT }, isOpen: false });
  }

  function plan(): void {
    for (const { item, isOpen } of own.list.get()) {
      const id = item.transactionId;
      if (!isOpen || timers.has(id)) continue;
      const goOn = () => {
        timers.delete(id);
        if (!own.find(id)?.isOpen) {
          unheard.delete(id);
          searched.delete(id);
        }
        plan();
      };
      const run = () => void within(LOOK_LIMIT, look(id)).then(goOn, goOn);
      timers.set(id, setTimeout(run, pauseFor(Date.now() - (item.time ?? 0))));
    }
  }

  own.list.watch(plan);
  plan();

  return {
    /** Has bytes sent again whose first sending nobody has answered. */
    resend: (id: string, bytes: string) => void unheard.set(id, bytes),
    /** Looks at once. */
    look: (id: string) => within(LOOK_LIMIT, look(id)),
  };
}
