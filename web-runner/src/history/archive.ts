import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { shownAddress } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import type { Database } from '../storage/database';
import type { OwnTransaction } from '../transactions/ownTransactions';
import { toHistory } from './toHistory';

/** They are part of the backup: much of what the wallet has done is recorded nowhere else. */
const START = 'history:';
const startOf = (address: string, chain: string) => `${START}${address}:${chain}:`;

/** The last time of 13 digits. Times count down from it, since a database reads from its first key on. */
const LAST_TIME = 9_999_999_999_999;

const keyOf = ({ address, chain, time = 0, transactionId }: OwnTransaction['item']): string =>
  `${startOf(address, chain)}${String(LAST_TIME - time).padStart(13, '0')}:${transactionId}`;

/** The wallet's own older transactions, as the history of each account shows them: one by one in the database. */
export function createArchive(database: Database, keyring: Keyring) {
  const network = keyring.bitcoinNetwork;
  /** The history screen asks the same every few seconds. */
  let last: { question: string; answer: Promise<TransactionHistoryItem[]> } | undefined;

  /** What belonged to accounts that are gone goes too. What the database refuses now goes at the next start. */
  async function forgetOthers(): Promise<void> {
    const addresses = new Set(keyring.accounts.get().map((account) => shownAddress(account, network)));
    const lost = (await database.keys(START)).filter((key) => !addresses.has(key.split(':')[1]!));
    if (lost.length === 0) return;
    await database.remove(...lost);
    last = undefined;
  }
  const tryToForget = () => void forgetOthers().catch(() => undefined);
  keyring.accounts.watch(tryToForget);
  // An empty wallet may be one whose storage turns up at a later start.
  if (keyring.accounts.get().length > 0) tryToForget();

  return {
    /** On disk once this settles. */
    async put(transactions: readonly OwnTransaction[]): Promise<void> {
      const items = transactions.flatMap((each) => toHistory(each, keyring.accounts.get(), network));
      await database.setAll(Object.fromEntries(items.map((item) => [keyOf(item), item])));
      last = undefined;
    },
    /** At most this many of an account on a chain, the newest first. */
    read(address: string, chain: string, most: number): Promise<TransactionHistoryItem[]> {
      const question = `${startOf(address, chain)}${most}`;
      if (last?.question === question) return last.answer;
      const answer = database.find(startOf(address, chain), most) as Promise<TransactionHistoryItem[]>;
      last = { question, answer };
      answer.catch(() => (last = undefined));
      return answer;
    },
  };
}

export type Archive = ReturnType<typeof createArchive>;
