import { NOT_CONNECTED, UNKNOWN_CHAIN } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { ownValue } from '@/base/ownValue';
import {
  isSupportWalletConnectNamespace,
  WALLET_CONNECT_SUPPORT_NAMESPACES,
  type WalletConnectNamespace,
} from '@/chain-registry/walletConnectChains';
import type {
  ProposalNamespace,
  SessionProposal,
  WalletConnectSessionRecord,
} from '@/core/messages/records/walletConnect';
import type { StoredAccount } from '../keyring/account';
import { canonicalAddress } from '../keyring/addresses';

/** What a session's dApp may ask for. */
export const walletConnectMethods: Readonly<Record<WalletConnectNamespace, readonly string[]>> = {
  eip155: [
    'eth_sendTransaction',
    'personal_sign',
    'eth_signTypedData_v1',
    'eth_signTypedData_v3',
    'eth_signTypedData_v4',
  ],
  polkadot: ['polkadot_signMessage', 'polkadot_signTransaction'],
};

/** In characters. Each account is named for each chain, and sessions take room among the records. */
const LONGEST_GRANT = 100_000;

type Namespaces = Record<string, ProposalNamespace>;
/** What a session gets. */
export type Grant = Record<string, Required<ProposalNamespace> & { accounts: string[] }>;

const distinct = (texts: readonly string[]) => [...new Set(texts)];
const readTexts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((text) => typeof text === 'string') : [];

/** Some dApps name a chain in the key, such as "eip155:10", and leave `chains` out. */
export function readNamespaces(asked: unknown): Namespaces {
  const read = new Map<string, ProposalNamespace>();
  for (const [key, value] of Object.entries(isRecord(asked) ? asked : {})) {
    const { chains, methods, events } = isRecord(value) ? value : {};
    const [namespace = '', reference] = key.split(':');
    const known = read.get(namespace);
    const named = [...readTexts(chains), ...(reference === undefined ? [] : [key])];
    read.set(namespace, {
      ...((named.length > 0 || known?.chains || Array.isArray(chains)) && {
        chains: distinct([...(known?.chains ?? []), ...named]),
      }),
      methods: distinct([...(known?.methods ?? []), ...readTexts(methods)]),
      events: distinct([...(known?.events ?? []), ...readTexts(events)]),
    });
  }
  return Object.fromEntries(read);
}

/** Bitcoin accounts are for no dApp. */
const fits = ({ type }: StoredAccount, namespace: WalletConnectNamespace) =>
  type !== 'bitcoin' && (type === 'ethereum') === (namespace === 'eip155');

/**
 * What a session gets: all that is required, as it was asked, since the dApp's side drops a session that lacks some of it;
 * of the rest only what the wallet does. Throws when the accounts or the wallet's chains don't suffice.
 */
export function grantNamespaces(
  { requiredNamespaces, optionalNamespaces }: SessionProposal['params'],
  accounts: readonly StoredAccount[],
  isKnownChain: (chainId: string) => boolean,
): Grant {
  const required = Object.entries(requiredNamespaces);
  const isServed = ([namespace, { chains = [] }]: [string, ProposalNamespace]) =>
    isSupportWalletConnectNamespace(namespace) && chains.every(isKnownChain);
  if (!required.every(isServed)) throw new Error(UNKNOWN_CHAIN);

  const grant: Grant = {};
  for (const namespace of WALLET_CONNECT_SUPPORT_NAMESPACES) {
    const needed = ownValue(requiredNamespaces, namespace);
    const wished = ownValue(optionalNamespaces, namespace);
    const chains = distinct([...(needed?.chains ?? []), ...(wished?.chains ?? []).filter(isKnownChain)]);
    const chosen = accounts.filter((account) => fits(account, namespace));
    if (chosen.length > 0 && chains.length > 0) {
      const isServedMethod = (method: string) => walletConnectMethods[namespace].includes(method);
      grant[namespace] = {
        chains,
        methods: distinct([...(needed?.methods ?? []), ...(wished?.methods ?? []).filter(isServedMethod)]),
        events: needed?.events ?? [],
        accounts: chains.flatMap((chain) => chosen.map(({ address }) => `${chain}:${address}`)),
      };
    } else if (needed) {
      throw new Error('The dApp needs an account of each kind that it asks for');
    }
  }
  if (Object.keys(grant).length === 0) throw new Error('Choose an account for the dApp');
  if (JSON.stringify(grant).length > LONGEST_GRANT) throw new Error('This is too many accounts for one dApp');
  return grant;
}

const addressIn = (accountId: string) => accountId.split(':')[2] ?? '';

/** The account that a dApp names, in its own writing. Throws unless the session has it on this very chain. */
export function accountOnChain(
  { namespaces }: WalletConnectSessionRecord,
  accounts: readonly StoredAccount[],
  chainId: string,
  address: unknown,
): StoredAccount {
  const wanted = typeof address === 'string' ? canonicalAddress(address) : '';
  const { accounts: allowed = [] } = ownValue(namespaces, chainId.split(':')[0] ?? '') ?? {};
  const isAllowed = allowed.some((id) => id.startsWith(`${chainId}:`) && canonicalAddress(addressIn(id)) === wanted);
  const account = isAllowed && accounts.find((each) => each.address === wanted);
  if (!account) throw new Error(NOT_CONNECTED);
  return account;
}

/** The session's namespaces without the accounts that the wallet has no more, and without those that are left empty. */
export function withoutLostAccounts<Namespace extends { accounts: string[] }>(
  namespaces: Readonly<Record<string, Namespace>>,
  accounts: readonly StoredAccount[],
): Record<string, Namespace> {
  const known = new Set(accounts.map(({ address }) => address));
  const kept = Object.entries(namespaces).map(([key, namespace]): [string, Namespace] => [
    key,
    { ...namespace, accounts: namespace.accounts.filter((id) => known.has(canonicalAddress(addressIn(id)))) },
  ]);
  return Object.fromEntries(kept.filter(([, namespace]) => namespace.accounts.length > 0));
}
