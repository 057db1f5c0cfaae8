/*
 * Keeps the user's choice of account, token and service, and derives the rest from it and the
 * store on each render. The choices depend on each other in that order, so setting one drops those
 * after it. Modals for token and service are closed here once something is picked.
 */
import { useRef, useState } from 'react';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ownValue } from '@/base/ownValue';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { BuyService } from '@/core/messages/records/chains';
import { useAppSelector } from '@/core/store/store';
import { findRouteToken, getBuyAccounts, getBuyTokens, getServiceItems } from './buyChoices';

/**
 * Used while no service is chosen or its data is unknown, so that the disclaimer can read its
 * fields without checks.
 */
const noService: BuyService = { name: '', url: '', contactUrl: '', policyUrl: '', termUrl: '' };

interface Choice {
  account?: string;
  token?: string;
  service?: string;
}

/** What is bought, for whom and where. `symbol`: the token that the route names, by its symbol or slug. */
export function useBuyToken(symbol: string) {
  const { accounts, currentAccount } = useAppSelector(({ accountState }) => accountState);
  const { tokens, services } = useAppSelector(({ buyService }) => buyService);
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const { chainInfoMap, chainStateMap } = useAppSelector(({ chainStore }) => chainStore);

  const routeToken = findRouteToken(tokens, symbol);
  // Computed on the first render only. The entry for all accounts can't receive anything, so the
  // user then starts without an account.
  const [choice, setChoice] = useState<Choice>(() => {
    const address = currentAccount?.address ?? '';
    return { account: isAccountAll(address) ? undefined : address || undefined, token: routeToken };
  });
  const account = useGetAccountByAddress(choice.account);
  const tokenItems = getBuyTokens({ tokens, assetRegistry, chainInfoMap, chainStateMap }, account, symbol);

  // A token is chosen for the user whenever there are more or fewer of them, not when their order changes.
  const offer = `${tokenItems.length} ${routeToken ?? ''}`;
  const [lastOffer, setLastOffer] = useState('');
  // State is set while rendering, so React renders again before anything is drawn with the old
  // token. Remembering the offer first ends the loop: when 3 tokens become 1, the offer differs
  // once and is equal in the next pass.
  if (offer !== lastOffer) {
    setLastOffer(offer);
    // The route's token wins if the account can receive it, otherwise the first in the list. An
    // empty list proposes nothing.
    const proposed = tokenItems.find(({ slug }) => slug === routeToken) ?? tokenItems[0];
    if (proposed) setChoice({ account: choice.account, token: proposed.slug });
  }

  const serviceItems = getServiceItems(tokens, choice.token);
  const open = serviceItems.filter(({ disabled }) => !disabled);
  // A single open service is taken without asking. Otherwise the one that the user pressed counts.
  const service = open.length === 1 ? open[0]?.key : choice.service;

  const accountBuyRef = useRef<ChooserHandle>(null);
  const tokenBuyRef = useRef<ChooserHandle>(null);
  const serviceBuyRef = useRef<ChooserHandle>(null);
  return {
    selectedBuyAccount: account,
    selectedBuyToken: ownValue(tokens, choice.token ?? ''),
    selectedService: service,
    buyAccountSelectorItems: getBuyAccounts(accounts, tokens, symbol),
    buyTokenSelectorItems: tokenItems,
    serviceItems,
    accountBuyRef,
    tokenBuyRef,
    serviceBuyRef,
    // Token and service are left out, as the new account may be unable to receive that token.
    openSelectBuyAccount: (address: string) => setChoice({ account: address }),
    openSelectBuyToken: (slug: string) => {
      // The service is left out, as it may not sell the new token.
      setChoice({ account: choice.account, token: slug });
      tokenBuyRef.current?.closeModal();
    },
    onPressItem: (key: string) => {
      setChoice({ ...choice, service: key });
      serviceBuyRef.current?.closeModal();
    },
    disclaimerData: ownValue(services, service ?? '') ?? noService,
  };
}
