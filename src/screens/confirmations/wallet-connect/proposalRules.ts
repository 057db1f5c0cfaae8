import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { AccountAuthType, WalletAccount } from '@/base/records/accounts';
import type { ChainInfo } from '@/chain-registry/types';
import {
  chainsToWalletConnectChainInfos,
  isSupportWalletConnectChain,
  isSupportWalletConnectNamespace,
  WALLET_CONNECT_EIP155_NAMESPACE,
  type WalletConnectChainInfo,
  type WalletConnectNamespace,
} from '@/chain-registry/walletConnectChains';
import type { SessionProposal } from '@/core/messages/records/walletConnect';

export interface WCNamespaceAccounts {
  namespace: WalletConnectNamespace;
  /** The chains that the dApp names, whether the wallet knows them or not. */
  networks: WalletConnectChainInfo[];
  /** The accounts that fit. */
  availableAccounts: WalletAccount[];
}

type Params = SessionProposal['params'];
type ChainInfoMap = Record<string, ChainInfo>;

/** Bitcoin accounts are for no dApp. */
const fits = (address: string, namespace: WalletConnectNamespace): boolean =>
  !isAccountAll(address) &&
  !isBitcoinAddress(address) &&
  isEthereumAddress(address) === (namespace === WALLET_CONNECT_EIP155_NAMESPACE);

/** What a proposal asks for, the required kinds of networks first. */
export function listNamespaces(
  { requiredNamespaces, optionalNamespaces }: Params,
  chainInfoMap: ChainInfoMap,
  accounts: readonly WalletAccount[],
): WCNamespaceAccounts[] {
  const chains = new Map<WalletConnectNamespace, string[]>();
  for (const [namespace, asked] of Object.entries(requiredNamespaces)) {
    if (isSupportWalletConnectNamespace(namespace) && asked.chains) chains.set(namespace, asked.chains);
  }
  for (const [namespace, asked] of Object.entries(optionalNamespaces)) {
    if (!isSupportWalletConnectNamespace(namespace)) continue;
    const known = chains.get(namespace);
    const all = [...(known ?? []), ...(asked.chains ?? [])];
    if (known || all.length > 0) chains.set(namespace, all);
  }
  return [...chains].map(([namespace, ids]) => ({
    namespace,
    networks: chainsToWalletConnectChainInfos(chainInfoMap, [...new Set(ids)]),
    availableAccounts: accounts.filter(({ address }) => fits(address, namespace)),
  }));
}

/** Whether the dApp requires a network that the wallet doesn't know. */
export const isUnsupported = ({ requiredNamespaces }: Params, chainInfoMap: ChainInfoMap): boolean =>
  Object.values(requiredNamespaces).some(({ chains = [] }) =>
    chains.some((chain) => !isSupportWalletConnectChain(chain, chainInfoMap)),
  );

const hasNetwork = ({ networks }: WCNamespaceAccounts) => networks.some(({ supported }) => supported);
const hasAccount = ({ availableAccounts }: WCNamespaceAccounts) => availableAccounts.length > 0;

/** The kinds of account without which nothing comes of the proposal: those required, or all while there is none at all. */
export function findMissingTypes(
  { requiredNamespaces }: Params,
  namespaces: readonly WCNamespaceAccounts[],
): AccountAuthType[] {
  const isHopeless = !namespaces.some((each) => hasNetwork(each) && hasAccount(each));
  return namespaces
    .filter((each) => !hasAccount(each) && (each.namespace in requiredNamespaces || (isHopeless && hasNetwork(each))))
    .map(({ namespace }) => (namespace === WALLET_CONNECT_EIP155_NAMESPACE ? 'evm' : 'substrate'));
}

/** There is a choice to make, and it has been made for each kind of network that the wallet can connect. */
export function isComplete(
  namespaces: readonly WCNamespaceAccounts[],
  applied: (namespace: WalletConnectNamespace) => readonly string[],
): boolean {
  const connectable = namespaces.filter((each) => hasNetwork(each) && hasAccount(each));
  return connectable.length > 0 && connectable.every(({ namespace }) => applied(namespace).length > 0);
}

/** The selection after a press on an account, or on the row of all accounts. */
export function toggleAddress(
  selected: readonly string[],
  address: string,
  available: readonly WalletAccount[],
): readonly string[] {
  if (isAccountAll(address))
    return selected.length === available.length ? [] : available.map((account) => account.address);
  const others = selected.filter((other) => !isSameAddress(other, address));
  return others.length < selected.length ? others : [...selected, reformatAddress(address)];
}

/** `expiry`: seconds up to 10^12, else milliseconds. */
export const isProposalExpired = ({ expiry }: Partial<Pick<Params, 'expiry'>>, now = Date.now()): boolean =>
  expiry !== undefined && now >= (expiry > 1_000_000_000_000 ? expiry : expiry * 1000);
