import { within } from '@/base/within';
import type { Database } from '../storage/database';
import type { Amounts, Holding } from './holdings';

const BALANCES = 'balances';
const TIME_LIMIT = 1000;
/** Balances may change with every block; they need not be on disk at once. */
const WRITE_EVERY = 10_000;
/** In digits: 256 bits. */
const LONGEST_AMOUNT = 78;

/** By token, then by account. */
type Stored = Record<string, Record<string, [free: string, locked: string]>>;

/** The balances as they were last seen: shown until a chain has answered, and when it does not answer. */
export async function openLastAmounts(database: Database) {
  const stored = (await within(TIME_LIMIT, database.get(BALANCES)).catch(() => undefined)) as Stored | undefined;
  const amounts: Stored = stored ?? {};
  let timer: ReturnType<typeof setTimeout> | undefined;

  function write(): void {
    timer = undefined;
    database.set(BALANCES, amounts).catch(() => undefined);
  }

  function plan(): void {
    timer ??= setTimeout(write, WRITE_EVERY);
  }

  return {
    find({ account, asset }: Holding): Amounts | undefined {
      const found = amounts[asset.slug]?.[account];
      return found && { free: BigInt(found[0]), locked: BigInt(found[1]) };
    },
    note({ account, asset }: Holding, { free, locked }: Amounts): void {
      (amounts[asset.slug] ??= {})[account] = [free.toString(), locked.toString()];
      plan();
    },
    /** What belonged to accounts that are gone goes too, and endless amounts, which earlier builds took from nodes. */
    keepOnly(accounts: ReadonlySet<string>): void {
      for (const tokens of Object.values(amounts)) {
        for (const account of Object.keys(tokens)) {
          const isPossible = tokens[account]!.every((amount) => amount.length <= LONGEST_AMOUNT);
          if (isPossible && accounts.has(account)) continue;
          delete tokens[account];
          plan();
        }
      }
    },
  };
}
