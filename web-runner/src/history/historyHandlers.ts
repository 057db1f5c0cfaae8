import { within } from '@/base/within';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { findAccount, shownAddress, type StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { derive, join, type Source } from '../state/observable';
import type { OwnTransaction } from '../transactions/ownTransactions';
import type { Transactions } from '../transactions/transactions';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Archive } from './archive';
import { joinArchived, mergeHistory, takeNewest } from './mergeHistory';
import type { IndexedHistory } from './storedIndex';
import { toHistory } from './toHistory';

/** In ms: without a database the newest entries are shown. */
const ARCHIVE_LIMIT = 1000;

/** Reading addresses takes its time, and every few seconds somebody asks for the whole list. */
function createOwnHistory(keyring: Keyring) {
  let accounts: readonly StoredAccount[] = [];
  let made = new WeakMap<OwnTransaction, TransactionHistoryItem[]>();
  return (transactions: readonly OwnTransaction[]): TransactionHistoryItem[] => {
    if (accounts !== keyring.accounts.get()) made = new WeakMap();
    accounts = keyring.accounts.get();
    return transactions.flatMap((transaction) => {
      const entries = made.get(transaction) ?? toHistory(transaction, accounts, keyring.bitcoinNetwork);
      made.set(transaction, entries);
      return entries;
    });
  };
}

interface Areas {
  transactions: Transactions;
  archive: Archive;
  keyring: Keyring;
  findIndexed: () => Source<IndexedHistory>;
}

export function createHistoryHandlers({ transactions, archive, keyring, findIndexed }: Areas) {
  const ownHistory = derive(transactions.own, createOwnHistory(keyring));

  return {
    /**
     * The wallet's own newest transactions. The archive and the indexes add a long list, which only the history screen
     * reads, by the request below. The app sends this one after each start: from then on the indexes are followed.
     */
    'pri(transaction.history.getSubscription)': (request, call) => {
      findIndexed();
      return feed(ownHistory)(request, call);
    },

    'pri(transactions.findAnswer)': (_request, { id }) => transactions.findAnswer(id),

    /** One account on one chain. Only a push ends the screen's loading state. */
    'pri(transaction.history.subscribe)': async ({ address, chain, most }, { id, onCancel, push }) => {
      const account = findAccount(keyring.accounts.get(), address);
      const wanted = account ? shownAddress(account, keyring.bitcoinNetwork) : '';
      const archived = await within(ARCHIVE_LIMIT, archive.read(wanted, chain, most)).catch(() => []);
      const onChain = derive(findIndexed(), (all) => all[chain]?.[wanted]);
      const history = join(ownHistory, onChain, (entries, others = []) => {
        const newest = entries.filter((item) => item.chain === chain && item.address === wanted);
        return takeNewest(mergeHistory(joinArchived(newest, archived), others), most);
      });
      onCancel(history.watch(push));
      const items = history.get();
      push(items);
      return { id, items };
    },
  } satisfies Partial<AreaHandlers>;
}
