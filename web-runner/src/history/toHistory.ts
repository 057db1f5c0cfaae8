/*
 * Turns one own transaction into the entries that the wallet's accounts show: none, one or two.
 * The sender's comes first, if that account is still there.
 */
import { ExtrinsicStatus, TransactionDirection } from '@/base/enums/transaction';
import { type BitcoinNetwork, findAccount, shownAddress, type StoredAccount } from '../keyring/account';
import type { OwnTransaction } from '../transactions/ownTransactions';

/** A transfer inside the wallet appears in the history of both accounts. */
export function toHistory(
  { item }: OwnTransaction,
  accounts: readonly StoredAccount[],
  network: BitcoinNetwork,
): OwnTransaction['item'][] {
  const sent = findAccount(accounts, item.address) ? [item] : [];
  const recipient = /^transfer\.(balance|token)$/.test(item.type) ? findAccount(accounts, item.to) : undefined;
  const address = recipient && shownAddress(recipient, network);
  // A transfer to the same address would appear twice, and a failed one never reached the
  // recipient.
  if (!address || address === item.address || item.status === ExtrinsicStatus.FAIL) return sent;
  // The recipient pays nothing.
  return [...sent, { ...item, address, direction: TransactionDirection.RECEIVED, fee: undefined }];
}
