/*
 * Turns the engine's flat account list into the sorted tree that updateAccountData stores. Parent
 * links decide the nesting, compareAccounts orders each level, and the chain's name settles ties
 * at the top level.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import { knownHashes } from '@/core/messages/knownHashes';
import type { AccountWithChildren } from '@/core/store/slices/accountState';

/** Chain names by genesis hash. */
export const getNetworkMap = (): Map<string | undefined, string> =>
  new Map(knownHashes.map(({ genesisHash, chain }) => [genesisHash, chain]));

/**
 * Ignores case, and a missing text counts as empty, so two accounts without a name tie here and
 * the next criterion decides.
 */
const compareUpperCase = (a = '', b = '') => a.toUpperCase().localeCompare(b.toUpperCase());

/** By name, then by derivation path, then by age; what has no name or no age comes last. */
function compareAccounts(a: WalletAccount, b: WalletAccount): number {
  // The first difference that isn't 0 wins. Named against unnamed gives 0 - 1 = -1, so the named
  // one goes first. A whenCreated of 0 counts as no age.
  return (
    Number(!a.name) - Number(!b.name) ||
    compareUpperCase(a.name, b.name) ||
    compareUpperCase(a.suri, b.suri) ||
    Number(!a.whenCreated) - Number(!b.whenCreated) ||
    (a.whenCreated ?? 0) - (b.whenCreated ?? 0)
  );
}

/** Puts derived accounts under their parents. The entry "ALL" comes first. */
export function buildHierarchy(accounts: WalletAccount[]): AccountWithChildren[] {
  const networks = getNetworkMap();
  const networkOf = ({ genesisHash }: WalletAccount) => networks.get(genesisHash ?? undefined) ?? '';
  const addresses = new Set(accounts.map(({ address }) => address));

  const accountWithChildren = (account: WalletAccount): AccountWithChildren => {
    const children = accounts.filter(({ parentAddress }) => parentAddress === account.address);
    if (children.length === 0) return account;
    return { ...account, children: children.map(accountWithChildren).sort(compareAccounts) };
  };

  // An account whose parent isn't in the list stays at the top level; otherwise it would vanish
  // from the tree. "ALL" is left out here because it skips the sorting and is put in front below.
  const topLevel = accounts.filter(
    ({ address, parentAddress }) => !isAccountAll(address) && !(parentAddress && addresses.has(parentAddress)),
  );
  const sorted = topLevel
    .map(accountWithChildren)
    .sort((a, b) => compareAccounts(a, b) || networkOf(a).localeCompare(networkOf(b)));
  const all = accounts.find(({ address }) => isAccountAll(address));
  return all ? [all, ...sorted] : sorted;
}
