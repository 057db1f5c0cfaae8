/*
 * Decides whether an account may start a kind of transaction and words the refusal. The sign mode
 * of the account comes first; only Ledger accounts are then looked up in the table of blocked
 * networks. The result is a title, which is put into a template, or a finished sentence.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import type { WalletAccount } from '@/base/records/accounts';
import { AccountSignMode, getSignMode } from '@/core/accounts/signMode';
import { ALL_STAKING_ACTIONS, type TransactionKind } from './kinds';
import { BLOCK_ACTION_LEDGER_NETWORKS, PredefinedLedgerNetwork } from './ledgerNetworks';

const ACCOUNT_TITLE = '{{accountTitle}}';
const STAKING_TEMPLATE = `You are using a ${ACCOUNT_TITLE}. Staking is not supported with this account type`;
const TEMPLATE = `The account you are using is ${ACCOUNT_TITLE}, you cannot use this feature with it`;

/** Whole kinds of accounts are named by their title, a single network by a sentence. */
type Refusal = { title: string } | { sentence: string };

function getLedgerRefusal({ address, originGenesisHash }: WalletAccount, kind: TransactionKind): Refusal | null {
  // A kind without an entry is blocked nowhere.
  const blocked = BLOCK_ACTION_LEDGER_NETWORKS[kind] ?? [];
  if (blocked.includes('*')) return { title: 'Ledger account' };
  const isEvm = isEthereumAddress(address);
  if (isEvm && blocked.includes('evm')) return { title: 'Ledger - EVM account' };
  if (!isEvm && blocked.includes('substrate')) return { title: 'Ledger - Substrate account' };
  // An account without an origin matches no network here and passes, unless a broader rule above
  // has refused it. With the hash of Aleph Zero, "transfer.token" finds the slug "aleph" and is
  // refused.
  const origin = PredefinedLedgerNetwork.find(({ genesisHash }) => genesisHash === originGenesisHash);
  return origin && blocked.includes(origin.slug)
    ? { sentence: `Ledger does not support this action with ${origin.accountName}` }
    : null;
}

function getRefusal(account: WalletAccount, kind: TransactionKind, isAllBlocked: boolean): Refusal | null {
  switch (getSignMode(account)) {
    case AccountSignMode.READ_ONLY:
      return { title: 'Watch-only account' };
    case AccountSignMode.ALL_ACCOUNT:
      return isAllBlocked ? { title: 'All account' } : null;
    case AccountSignMode.LEDGER:
      return getLedgerRefusal(account, kind);
    default:
      return null;
  }
}

/** Why the account can't make such a transaction; null when it can. */
export function getAccountRefusal(
  account: WalletAccount,
  kind: TransactionKind,
  isAllBlocked = true,
  template = ALL_STAKING_ACTIONS.includes(kind) ? STAKING_TEMPLATE : TEMPLATE,
): string | null {
  const refusal = getRefusal(account, kind, isAllBlocked);
  if (!refusal) return null;
  // The template, even a caller's own, serves titles only. Its first placeholder alone is filled.
  return 'title' in refusal ? template.replace(ACCOUNT_TITLE, refusal.title) : refusal.sentence;
}
