import { ExtrinsicStatus, TransactionDirection } from '@/base/enums/transaction';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { type BitcoinNetwork, findAccount, shownAddress, type StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { derive } from '../state/observable';
import type { OwnTransaction } from '../transactions/ownTransactions';
import type { Transactions } from '../transactions/transactions';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';

/** A transfer inside the wallet stands in the history of both accounts. */
export function toHistory(
  transactions: readonly OwnTransaction[],
  accounts: readonly StoredAccount[],
  network: BitcoinNetwork,
): TransactionHistoryItem[] {
  return transactions.flatMap(({ item }) => {
    const sent = findAccount(accounts, item.address) ? [item] : [];
    const recipient = /^transfer\.(balance|token)$/.test(item.type) ? findAccount(accounts, item.to) : undefined;
    const address = recipient && shownAddress(recipient, network);
    if (!address || address === item.address || item.status === ExtrinsicStatus.FAIL) return sent;
    return [...sent, { ...item, address, direction: TransactionDirection.RECEIVED }];
  });
}

export function createHistoryHandlers({ own }: Transactions, keyring: Keyring) {
  const network = keyring.bitcoinNetwork;
  const history = derive(own, (transactions) => toHistory(transactions, keyring.accounts.get(), network));

  return {
    'pri(transaction.history.getSubscription)': feed(history),

    /** One account on one chain. Only a push ends the screen's loading state. */
    'pri(transaction.history.subscribe)': ({ address, chain }, { id, onCancel, push }) => {
      const account = findAccount(keyring.accounts.get(), address);
      const wanted = account && shownAddress(account, network);
      const pick = () => history.get().filter((item) => item.chain === chain && item.address === wanted);
      onCancel(history.watch(() => push(pick())));
      push(pick());
      return { id, items: pick() };
    },
  } satisfies Partial<AreaHandlers>;
}
