import { ExtrinsicStatus, TransactionDirection } from '@/base/enums/transaction';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { type BitcoinNetwork, findAccount, shownAddress, type StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { derive, join, type Source } from '../state/observable';
import type { OwnTransaction } from '../transactions/ownTransactions';
import type { Transactions } from '../transactions/transactions';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import { mergeHistory } from './mergeHistory';
import type { IndexedHistory } from './storedIndex';

/** A transfer inside the wallet stands in the history of both accounts. */
export function toHistory(
  { item }: OwnTransaction,
  accounts: readonly StoredAccount[],
  network: BitcoinNetwork,
): TransactionHistoryItem[] {
  const sent = findAccount(accounts, item.address) ? [item] : [];
  const recipient = /^transfer\.(balance|token)$/.test(item.type) ? findAccount(accounts, item.to) : undefined;
  const address = recipient && shownAddress(recipient, network);
  if (!address || address === item.address || item.status === ExtrinsicStatus.FAIL) return sent;
  // Who gets it pays nothing.
  return [...sent, { ...item, address, direction: TransactionDirection.RECEIVED, fee: undefined }];
}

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

export function createHistoryHandlers(
  { own }: Transactions,
  keyring: Keyring,
  findIndexed: () => Source<IndexedHistory>,
) {
  const ownHistory = derive(own, createOwnHistory(keyring));

  return {
    /**
     * The wallet's own transactions. What indexes add is long, and read on one screen alone: that one asks below. The app
     * sends this after each start: from then on the indexes are followed.
     */
    'pri(transaction.history.getSubscription)': (request, call) => {
      findIndexed();
      return feed(ownHistory)(request, call);
    },

    /** One account on one chain. Only a push ends the screen's loading state. */
    'pri(transaction.history.subscribe)': ({ address, chain }, { id, onCancel, push }) => {
      const account = findAccount(keyring.accounts.get(), address);
      const wanted = account ? shownAddress(account, keyring.bitcoinNetwork) : '';
      const onChain = derive(findIndexed(), (all) => all[chain]?.[wanted]);
      const history = join(ownHistory, onChain, (entries, others = []) =>
        mergeHistory(
          entries.filter((item) => item.chain === chain && item.address === wanted),
          others,
        ),
      );
      onCancel(history.watch(push));
      const items = history.get();
      push(items);
      return { id, items };
    },
  } satisfies Partial<AreaHandlers>;
}
