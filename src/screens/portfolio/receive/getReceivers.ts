/*
 * Picks the accounts by the kind of their address, after reducing the token group to one kind.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import { getAddressKind } from '@/core/chains/addressKind';
import { getAccountTypeByTokenGroup } from './getAccountTypeByTokenGroup';

/** The accounts that can hold the token group; without one, all of them. */
export function getReceivers(
  accounts: WalletAccount[],
  assetRegistry: AssetRegistry,
  chainInfoMap: ChainInfoMap,
  tokenGroupSlug?: string,
): WalletAccount[] {
  // A group over several kinds gives 'ALL' and sets no limit; one with Bitcoin chains alone leaves
  // just the Bitcoin accounts.
  const type = tokenGroupSlug ? getAccountTypeByTokenGroup(tokenGroupSlug, assetRegistry, chainInfoMap) : 'ALL';
  return accounts.filter(
    ({ address }) => !isAccountAll(address) && (type === 'ALL' || getAddressKind(address) === type),
  );
}
