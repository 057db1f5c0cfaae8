/*
 * Finds the native tokens an account can stake by narrowing the chain list step by step: staking
 * support, type, wanted chain, then fit with the address. The remaining chains are turned into
 * tokens and sorted by whether their chain is active. It reads no store, as the caller passes in
 * everything about the wallet.
 */
import { ALL_KEY } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import {
  _getChainNativeTokenSlug,
  _getSubstrateGenesisHash,
  _isChainEvmCompatible,
  _isChainSupportSubstrateStaking,
} from '@/chain-registry/chains';
import type { AssetRegistry, ChainAsset, ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { AccountAddressType, getAccountAddressType } from '@/core/accounts/getAccountAddressType';
import { isInStakingGroup } from '@/earning/rules/stakingChains';

export interface StakingWallet {
  chainInfoMap: ChainInfoMap;
  /** The tokens of this build. */
  assets: AssetRegistry;
  accounts: WalletAccount[];
  isChainActive: (slug: string) => boolean;
}

/** Whether the chain is one for the address. An account that was made for one chain is there for no other. */
function isChainTypeValid(chain: ChainInfo, accounts: WalletAccount[], address: string): boolean {
  // An address not among the accounts has no genesis hash and is judged by its kind alone.
  const { originGenesisHash } = findAccountByAddress(accounts, address) ?? {};
  if (originGenesisHash && originGenesisHash !== _getSubstrateGenesisHash(chain)) return false;
  // Ethereum and Substrate addresses split the chains between them. Other kinds, and an empty
  // address, fit none.
  switch (getAccountAddressType(address)) {
    case AccountAddressType.ALL:
      return true;
    case AccountAddressType.ETHEREUM:
      return _isChainEvmCompatible(chain);
    case AccountAddressType.SUBSTRATE:
      return !_isChainEvmCompatible(chain);
    default:
      return false;
  }
}

/** What the account can stake, the tokens of active chains first. */
export function getSupportedStakingTokens(
  { chainInfoMap, assets, accounts, isChainActive }: StakingWallet,
  stakingType: StakingType,
  address: string,
  chainSlug = '',
): ChainAsset[] {
  // An empty slug and ALL_KEY both let every chain through. A chain whose native token is missing
  // from the assets drops out in the last step.
  const tokens = Object.values(chainInfoMap)
    .filter(_isChainSupportSubstrateStaking)
    .filter(({ slug }) => stakingType === StakingType.NOMINATED || isInStakingGroup('nominationPool', slug))
    .filter(({ slug }) => ['', ALL_KEY, slug].includes(chainSlug))
    .filter((chain) => isChainTypeValid(chain, accounts, address))
    .flatMap((chain) => ownValue(assets, _getChainNativeTokenSlug(chain)) ?? []);
  const isActive = ({ originChain }: ChainAsset) => isChainActive(originChain);
  // Two filters keep the order within each group: moonbeam, astar, kusama with only kusama active
  // becomes kusama, moonbeam, astar.
  return [...tokens.filter(isActive), ...tokens.filter((token) => !isActive(token))];
}
