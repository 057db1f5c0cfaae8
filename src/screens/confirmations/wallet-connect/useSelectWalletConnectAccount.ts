import { useEffect, useState } from 'react';
import type { WalletConnectNamespace } from '@/chain-registry/walletConnectChains';
import type { SessionProposal } from '@/core/messages/records/walletConnect';
import { useAppSelector } from '@/core/store/store';
import {
  findMissingTypes,
  isComplete,
  isProposalExpired,
  isUnsupported,
  listNamespaces,
  toggleAddress,
} from './proposalRules';

/** Addresses: those that are ticked, and those that the user has confirmed. */
interface Choice {
  selected: readonly string[];
  applied: readonly string[];
}
type Choices = Partial<Record<WalletConnectNamespace, Choice>>;

const none: Choice = { selected: [], applied: [] };

function useIsExpired(params: SessionProposal['params']): boolean {
  const [isExpired, setIsExpired] = useState(() => isProposalExpired(params));
  useEffect(() => {
    if (isExpired) return undefined;
    const timer = setInterval(() => setIsExpired(isProposalExpired(params)), 1000);
    return () => clearInterval(timer);
  }, [isExpired, params]);
  return isExpired;
}

/** What a dApp proposes, as far as the wallet can do it, and the accounts that the user chooses for it. */
export function useSelectWalletConnectAccount(params: SessionProposal['params']) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const namespaces = listNamespaces(params, chainInfoMap, accounts);
  // A choice was made for these networks; other ones begin without any.
  const subject = JSON.stringify(namespaces.map(({ namespace, networks }) => [namespace, networks.map((n) => n.slug)]));
  const [state, setState] = useState<{ subject: string; choices: Choices }>({ subject, choices: {} });
  const choices = state.subject === subject ? state.choices : {};

  const change = (namespace: WalletConnectNamespace, next: (choice: Choice) => Choice) =>
    setState((last) => {
      const known = last.subject === subject ? last.choices : {};
      return { subject, choices: { ...known, [namespace]: next(known[namespace] ?? none) } };
    });

  const appliedTo = (namespace: WalletConnectNamespace) => choices[namespace]?.applied ?? [];
  const networks = namespaces.flatMap((each) => each.networks).filter(({ supported }) => supported);
  return {
    isExpired: useIsExpired(params),
    isUnSupportCase: isUnsupported(params, chainInfoMap),
    missingType: findMissingTypes(params, namespaces),
    namespaceAccounts: namespaces.map((each) => {
      const { selected, applied } = choices[each.namespace] ?? none;
      return { ...each, selectedAccounts: selected, appliedAccounts: applied };
    }),
    supportedChains: networks,
    supportOneChain: networks.length === 1,
    supportOneNamespace: namespaces.length === 1,
    canApprove: isComplete(namespaces, appliedTo),
    onSelectAccount: (namespace: WalletConnectNamespace, address: string, applyNow = false) => {
      const available = namespaces.find((each) => each.namespace === namespace)?.availableAccounts ?? [];
      change(namespace, ({ selected, applied }) => {
        const next = toggleAddress(selected, address, available);
        return { selected: next, applied: applyNow ? next : applied };
      });
    },
    onApplyAccounts: (namespace: WalletConnectNamespace) =>
      change(namespace, ({ selected }) => ({ selected, applied: selected })),
    onCancelSelectAccounts: (namespace: WalletConnectNamespace) =>
      change(namespace, ({ applied }) => ({ selected: applied, applied })),
  };
}
