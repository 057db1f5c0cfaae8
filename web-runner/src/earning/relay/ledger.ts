import { u8aEq } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import type { SocketLink } from '../../substrate/openSocket';
import { readScale } from '../../substrate/readScale';
import { readNumber, readStorage } from '../../substrate/readStorage';
import { blake2Concat, storageKey, twoxConcat } from '../../substrate/storageKeys';
import { ACTIVE_ERA } from './figures';

/** What an account has taken out of its stake and can't have yet. */
export interface Chunk {
  amount: bigint;
  /** From this era on the chain pays it out. */
  era: number;
}

/** What the chain keeps of an account that stakes. */
export interface Ledger {
  active: bigint;
  /** The oldest first. */
  unlocking: readonly Chunk[];
  /** Public keys of the nominated validators, and the era in which the account has named them. */
  targets: readonly Uint8Array[];
  submittedIn: number;
  /** In older stakes another account decides about it: this one can add to it only. */
  isOwn: boolean;
}

export interface Eras {
  /** The one whose stakes earn. */
  active: number;
  /** The newest one that is planned: unstaking counts from this one. */
  current: number;
}

const CURRENT_ERA = storageKey('Staking', 'CurrentEra');
const slotOf = (item: string, key: Uint8Array) => storageKey('Staking', item, twoxConcat(key));

/** There only for accounts that stake. */
export const bondedKey = (address: string): string => slotOf('Bonded', decodeAddress(address));

/** These keys hold all that makes up an account's stake. */
export function ledgerKeys(address: string): string[] {
  const key = decodeAddress(address);
  return [slotOf('Bonded', key), storageKey('Staking', 'Ledger', blake2Concat(key)), slotOf('Nominators', key)];
}

export async function readEras(link: SocketLink): Promise<Eras> {
  const [active, current] = await readStorage(link, [ACTIVE_ERA, CURRENT_ERA]);
  return { active: Number(readNumber(active, 4)), current: Number(readNumber(current, 4)) };
}

/** Leaves the record to be read on from the active stake. */
function openLedger(record: Uint8Array) {
  const ledger = readScale(record);
  ledger.account();
  ledger.compact(); // all of it, unlocking included
  return ledger;
}

export const readActive = (record: Uint8Array | null | undefined): bigint =>
  record ? openLedger(record).compact() : 0n;

/** Null for an account that does not stake. */
export async function readLedger(link: SocketLink, address: string): Promise<Ledger | null> {
  const key = decodeAddress(address);
  const [controller, own, nominations] = await readStorage(link, ledgerKeys(address));
  if (!controller) return null;
  const isOwn = u8aEq(controller, key);
  const [record] = isOwn ? [own] : await readStorage(link, [storageKey('Staking', 'Ledger', blake2Concat(controller))]);
  if (!record) return null;

  const ledger = openLedger(record);
  const active = ledger.compact();
  const unlocking = ledger.list((): Chunk => ({ amount: ledger.compact(), era: Number(ledger.compact()) }));
  if (!nominations) return { active, unlocking, targets: [], submittedIn: 0, isOwn };
  const nominator = readScale(nominations);
  return { active, unlocking, isOwn, targets: nominator.list(nominator.account), submittedIn: nominator.count() };
}

/** How often the account's validators were punished: a withdrawal that ends a stake has to name it. */
export async function readSlashingSpans(link: SocketLink, address: string): Promise<number> {
  const [spans] = await readStorage(link, [slotOf('SlashingSpans', decodeAddress(address))]);
  if (!spans) return 0;
  const record = readScale(spans);
  record.take(3 * 4);
  return record.list(record.count).length + 1;
}
