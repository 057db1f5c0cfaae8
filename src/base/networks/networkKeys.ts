/*
 * Chooses which networks or picker entries suit an address, and puts network keys in display
 * order. A single address is judged by its own kind. For the entry "ALL", analysisAccounts reports
 * whether the accounts are all of one kind, and the chains of the other kind are then left out.
 * One selector returns sorted keys, while the other keeps the order of the options it was given.
 */
import { analysisAccounts } from '@/base/accounts/analysisAccounts';
import type { AccountType } from '@/base/addresses/getAccountType';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ALL_NETWORK_KEY } from '@/base/constants';
import type { WalletAccount } from '@/base/records/accounts';
import type { NetworkMap, NetworkRecord } from './NetworkRecord';

/**
 * The position in this list is the sort rank, so reordering it reorders the networks on display.
 */
const FIRST_KEYS = ['polkadot', 'kusama', 'westend', 'rococo'];

/**
 * Unlisted keys share rank 4, behind the listed ones; a bare indexOf would give them -1 and put
 * them first.
 */
const rankOf = (key: string) => (FIRST_KEYS.includes(key) ? FIRST_KEYS.indexOf(key) : FIRST_KEYS.length);

/** Sorts the list in place: the relay chains first, the others by name. */
export const getSortedNetworkKeys = (networkKeys: string[]): string[] =>
  // oxlint-disable-next-line unicorn/no-array-sort -- callers want their own list sorted
  networkKeys.sort((first, second) => rankOf(first) - rankOf(second) || first.localeCompare(second));

export const getEthereumChains = (networks: NetworkMap): string[] =>
  Object.keys(networks).filter((key) => networks[key]?.isEthereum);

export const getNetworkJsonByGenesisHash = (networks: NetworkMap, genesisHash: string): NetworkRecord | null =>
  Object.values(networks).find((network) => network.genesisHash === genesisHash) ?? null;

/** The networks on which an address of this type, or for "ALL" at least one of the accounts, can be used. */
export function getNetworkKeysByAddressType(
  addressType: AccountType | undefined,
  accounts: WalletAccount[],
  networks: NetworkMap,
  isActiveOnly = true,
): string[] {
  if (!addressType || accounts.length === 0) return [];
  const [onlySubstrate, onlyEvm] = analysisAccounts(accounts);
  const isAll = addressType === 'ALL';
  // With mixed accounts both flags are false, so "ALL" wants both kinds of chain.
  const wantsEvm = isAll ? !onlySubstrate : addressType === 'ETHEREUM';
  const wantsSubstrate = isAll ? !onlyEvm : addressType !== 'ETHEREUM';

  // Object.keys builds a new array, so sorting in place changes nothing that the caller holds.
  return getSortedNetworkKeys(Object.keys(networks)).filter((key) => {
    const network = networks[key];
    return (!isActiveOnly || network?.active) && (network?.isEthereum ? wantsEvm : wantsSubstrate);
  });
}

/** An entry of a network picker. */
export interface GenesisOption {
  isEthereum?: boolean;
  networkKey: string;
}

/**
 * The entry for all networks may carry no EVM flag, so it is let in by its key.
 */
const forEvm = ({ isEthereum, networkKey }: GenesisOption) => Boolean(isEthereum) || networkKey === ALL_NETWORK_KEY;
const forSubstrate = ({ isEthereum }: GenesisOption) => !isEthereum;

export function getGenesisOptionsByAddressType<T extends GenesisOption>(
  address: string | undefined,
  accounts: WalletAccount[],
  options: T[],
): T[] {
  // Without an address or accounts the picker still offers the non-EVM entries, not an empty list.
  if (!address || accounts.length === 0) return options.filter(forSubstrate);
  if (!isAccountAll(address)) return options.filter(address.startsWith('0x') ? forEvm : forSubstrate);
  const [onlySubstrate, onlyEvm] = analysisAccounts(accounts);
  if (onlySubstrate) return options.filter(forSubstrate);
  // For mixed accounts the caller's own array comes back, not a copy.
  return onlyEvm ? options.filter(forEvm) : options;
}
