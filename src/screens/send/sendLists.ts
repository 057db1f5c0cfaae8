/** What the send screen offers: senders, tokens and destinations. */
import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { _isAssetFungibleToken } from '@/chain-registry/assets';
import { _isChainEvmCompatible, findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import { _getOriginChainOfAsset } from '@/chain-registry/keys';
import {
  _AssetRefPath,
  type AssetRefMap,
  type AssetRegistry,
  type ChainAsset,
  type ChainInfoMap,
  type MultiChainAssetMap,
} from '@/chain-registry/types';
import type { ChainRecord, TokenRecord } from '@/components/select-items/chooserRows';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { isAddressOfChain } from '@/core/chains/addressKind';

export interface SendTables {
  chainInfoMap: ChainInfoMap;
  /** The tokens of this build. */
  assets: AssetRegistry;
  multiChainAssetMap: MultiChainAssetMap;
}

/** A hardware account is there for the chains that it was connected for; all EVM chains are one to it. */
function canUseChain(account: WalletAccount, chainSlug: string, chainInfoMap: ChainInfoMap): boolean {
  const { address, isHardware, availableGenesisHashes = [] } = account;
  if (!isHardware || isEthereumAddress(address)) return true;
  return availableGenesisHashes.some((hash) => findNetworkJsonByGenesisHash(chainInfoMap, hash)?.slug === chainSlug);
}

const canHold = (account: WalletAccount, { originChain }: ChainAsset, chainInfoMap: ChainInfoMap): boolean =>
  isAddressOfChain(account.address, ownValue(chainInfoMap, originChain)) &&
  canUseChain(account, originChain, chainInfoMap);

/** The tokens that a slug names: one, or all of a group. Without a slug all of them. */
function getNamedAssets({ assets, multiChainAssetMap }: SendTables, slug: string | undefined): ChainAsset[] {
  const fungible = Object.values(assets).filter(_isAssetFungibleToken);
  if (!slug) return fungible;
  if (ownValue(assets, slug)) return fungible.filter((asset) => asset.slug === slug);
  return ownValue(multiChainAssetMap, slug) ? fungible.filter((asset) => asset.multiChainAsset === slug) : [];
}

/** Whether the account can send anything at all. */
export const defaultFilterAccount = ({ address, isReadOnly }: WalletAccount): boolean =>
  !isAccountAll(address) && !isReadOnly;

/** Returns a filter for accounts that can send what the slug names. */
export function filterAccountFunc(tables: SendTables, slug?: string): (account: WalletAccount) => boolean {
  if (!slug) return defaultFilterAccount;
  const assets = getNamedAssets(tables, slug);
  return (account) =>
    defaultFilterAccount(account) && assets.some((asset) => canHold(account, asset, tables.chainInfoMap));
}

const toTokenItem = ({ name, slug, symbol, originChain }: ChainAsset): TokenRecord => ({
  name,
  slug,
  symbol,
  originChain,
});

/** What the sender can send. */
export function getTokenItems(
  address: string,
  accounts: WalletAccount[],
  tables: SendTables,
  slug?: string,
): TokenRecord[] {
  const account = findAccountByAddress(accounts, address);
  if (!account) return [];
  return getNamedAssets(tables, slug)
    .filter((asset) => canHold(account, asset, tables.chainInfoMap))
    .map(toTokenItem);
}

/** The ways of a token to other chains. Swap pairs are in the table, too, and lead nowhere by themselves. */
const getRoutes = (tokenSlug: string, xcmRefMap: AssetRefMap) =>
  Object.values(xcmRefMap).filter(({ srcAsset, path }) => srcAsset === tokenSlug && path === _AssetRefPath.XCM);

/** Where a token can go: its own chain first. */
export function getTokenAvailableDestinations(
  tokenSlug: string,
  xcmRefMap: AssetRefMap,
  chainInfoMap: ChainInfoMap,
): ChainRecord[] {
  if (!tokenSlug) return [];
  const slugs = [
    _getOriginChainOfAsset(tokenSlug),
    ...getRoutes(tokenSlug, xcmRefMap).map(({ destChain }) => destChain),
  ];
  return slugs.flatMap((chainSlug) => {
    const chain = ownValue(chainInfoMap, chainSlug);
    return chain ? { name: chain.name, slug: chain.slug } : [];
  });
}

const isEvmChain = (chainInfoMap: ChainInfoMap, slug: string): boolean => {
  const chain = ownValue(chainInfoMap, slug);
  return chain !== undefined && _isChainEvmCompatible(chain);
};

/** The tokens that can reach the recipient. */
export function getTokenItemsForViewStep2(
  tokens: TokenRecord[],
  xcmRefMap: AssetRefMap,
  chainInfoMap: ChainInfoMap,
  from: string,
  to: string,
): TokenRecord[] {
  const isToEvm = isEthereumAddress(to);
  const isSameKind = isEthereumAddress(from) === isToEvm;
  return tokens.filter(
    ({ slug, originChain }) =>
      (isSameKind && isEvmChain(chainInfoMap, originChain) === isToEvm) ||
      getRoutes(slug, xcmRefMap).some(({ destChain }) => isEvmChain(chainInfoMap, destChain) === isToEvm),
  );
}

/** The chains on which the recipient can be reached; nobody can send to themselves on the same chain. */
export function getTokenAvailableDestinationsForViewStep2(
  destinations: ChainRecord[],
  chainInfoMap: ChainInfoMap,
  from: string,
  to: string,
  sourceChain: string,
): ChainRecord[] {
  const isToEvm = isEthereumAddress(to);
  const isToSelf = isSameAddress(from, to);
  return destinations.filter(
    ({ slug }) => isEvmChain(chainInfoMap, slug) === isToEvm && !(isToSelf && slug === sourceChain),
  );
}
