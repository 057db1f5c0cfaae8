/*
 * Works out what the buy screen may offer from the tokens on sale, the accounts and the chains. An
 * account narrows the tokens, and a token narrows the services. The functions keep nothing between
 * calls and change none of their input, so they can run on every render; `getServiceItems` copies
 * the shared list for that reason.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import { getAccountType } from '@/base/addresses/getAccountType';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { _isAssetFungibleToken } from '@/chain-registry/assets';
import { findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainAsset, ChainInfoMap, ChainStateMap } from '@/chain-registry/types';
import type { BuyableToken } from '@/core/messages/records/chains';

export interface ServiceItem {
  /**
   * Compared with the entries of a token's `services`, so it has to be spelled as they are.
   */
  key: string;
  name: string;
  disabled: boolean;
}

/** The services on offer. The one that sells the brand token took the place of another, and has its key. */
export const baseServiceItems: readonly ServiceItem[] = [{ key: 'coinbase', name: 'Uniswap', disabled: false }];

type BuyTokenMap = Readonly<Record<string, BuyableToken>>;

/**
 * A slug stands for one token, a symbol perhaps for several: `ETH` finds both `ethereum-ETH` and
 * `base-ETH`. Case counts.
 */
const findTokens = (tokens: BuyTokenMap, symbol: string): BuyableToken[] =>
  Object.values(tokens).filter((token) => token.slug === symbol || token.symbol === symbol);

/** The token that the route names. */
export const findRouteToken = (tokens: BuyTokenMap, symbol: string): string | undefined =>
  symbol ? findTokens(tokens, symbol)[0]?.slug : undefined;

/** Who can receive what the route names; everybody when it names nothing. */
export function getBuyAccounts(accounts: WalletAccount[], tokens: BuyTokenMap, symbol: string): WalletAccount[] {
  // The kinds of address that the matching tokens need. With two kinds, each account can receive
  // one of the tokens. With one kind, `ETHEREUM` keeps the Ethereum addresses and anything else
  // keeps the others.
  const supports = new Set(findTokens(tokens, symbol).map(({ support }) => support));
  const isForAll = !symbol || supports.size > 1;
  const isForEvm = supports.has('ETHEREUM');
  return accounts.filter(
    ({ address }) => !isAccountAll(address) && (isForAll || isEthereumAddress(address) === isForEvm),
  );
}

export interface TokenItem {
  name: string;
  slug: string;
  symbol: string;
  originChain: string;
}

/**
 * A token's slug is the key to its asset, and its network the key to the state of its chain.
 */
interface TokenSources {
  tokens: BuyTokenMap;
  assetRegistry: Record<string, ChainAsset>;
  chainInfoMap: ChainInfoMap;
  chainStateMap: ChainStateMap;
}

/** What the account can receive, tokens of switched-on chains first. */
export function getBuyTokens(
  { tokens, assetRegistry, chainInfoMap, chainStateMap }: TokenSources,
  account: WalletAccount | null,
  symbol: string,
): TokenItem[] {
  if (!account) return [];
  // An account can be bound to one chain. That chain then decides alone, and the kind of address
  // is not asked: bound to `aleph`, it gets `aleph-AZERO` but not `polkadot-DOT`.
  const boundChain = findNetworkJsonByGenesisHash(chainInfoMap, account.originGenesisHash);
  const type = getAccountType(account.address);
  const fits = ({ network, support }: BuyableToken) =>
    boundChain ? network === boundChain.slug : type === 'ALL' || support === type;
  // A number, so that the sort can subtract: 1 for a switched-on chain, 0 for one that is off or
  // has no state. The sort is stable, so within both groups the order stays.
  const isActive = ({ originChain }: TokenItem) => Number(ownValue(chainStateMap, originChain)?.active === true);
  return (symbol ? findTokens(tokens, symbol) : Object.values(tokens))
    .filter(fits)
    .flatMap(({ slug, symbol: tokenSymbol, network }) => {
      // A token without an asset, or with one that is not fungible, drops out, as `flatMap` makes
      // nothing of an empty array.
      const asset = ownValue(assetRegistry, slug);
      if (!asset || !_isAssetFungibleToken(asset)) return [];
      return { name: asset.name || tokenSymbol, slug, symbol: tokenSymbol, originChain: network };
    })
    .sort((a, b) => isActive(b) - isActive(a));
}

/** The services with those switched off that don't sell the token. */
export const getServiceItems = (tokens: BuyTokenMap, slug: string | undefined): ServiceItem[] =>
  slug
    ? baseServiceItems.map((item) => ({ ...item, disabled: !ownValue(tokens, slug)?.services.includes(item.key) }))
    : [];
