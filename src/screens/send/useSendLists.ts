/*
 * Works out the choices of the send form from the store and the current form values. The slug
 * narrows senders and tokens, the chosen token decides the destinations, and a settled recipient
 * narrows tokens and destinations but not senders. Nothing is kept between renders.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainRecord, TokenRecord } from '@/components/select-items/chooserRows';
import { useChainAssets } from '@/core/assets/useChainAssets';
import { useAppSelector } from '@/core/store/store';
import type { SendValues } from './SendForm';
import {
  filterAccountFunc,
  getTokenAvailableDestinations,
  getTokenAvailableDestinationsForViewStep2,
  getTokenItems,
  getTokenItemsForViewStep2,
} from './sendLists';

export interface SendLists {
  senders: WalletAccount[];
  tokens: TokenRecord[];
  destinations: ChainRecord[];
}

/** What the form offers; as soon as the recipient is settled, only what can reach them. */
export function useSendLists(
  { from, to, chain, asset }: SendValues,
  slug: string | undefined,
  isRecipientSettled: boolean,
): SendLists {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const { chainInfoMap, chainStateMap } = useAppSelector(({ chainStore }) => chainStore);
  const { multiChainAssetMap, xcmRefMap } = useAppSelector(({ assetRegistry }) => assetRegistry);
  const tables = { assets: useChainAssets().chainAssetRegistry, chainInfoMap, multiChainAssetMap };

  // A chain without a state entry counts as switched off.
  const isSwitchedOn = ({ originChain }: TokenRecord) => chainStateMap[originChain]?.active === true;
  const allTokens = getTokenItems(from, accounts, tables, slug);
  // Tokens of switched-off chains stay on offer but move to the end, and both groups keep their
  // order: with b and d switched on, a, b, c, d becomes b, d, a, c.
  const tokens = [...allTokens.filter(isSwitchedOn), ...allTokens.filter((token) => !isSwitchedOn(token))];
  const destinations = getTokenAvailableDestinations(asset, xcmRefMap, chainInfoMap);
  return {
    senders: accounts.filter(filterAccountFunc(tables, slug)),
    tokens: isRecipientSettled ? getTokenItemsForViewStep2(tokens, xcmRefMap, chainInfoMap, from, to) : tokens,
    destinations: isRecipientSettled
      ? getTokenAvailableDestinationsForViewStep2(destinations, chainInfoMap, from, to, chain)
      : destinations,
  };
}
