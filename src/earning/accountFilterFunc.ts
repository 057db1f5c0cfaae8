import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { ALL_KEY } from '@/base/constants';
import { type StakingType, YieldPoolType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { isAddressOfChain } from '@/core/chains/addressKind';

/** Whether the account can earn in such a pool; without a chain on any. */
export function defaultAccountFilter(
  { address, originGenesisHash }: WalletAccount,
  poolType: YieldPoolType | StakingType,
  chain?: ChainInfo,
): boolean {
  if (originGenesisHash && chain && _getSubstrateGenesisHash(chain) !== originGenesisHash) return false;
  if (isAccountAll(address) || isBitcoinAddress(address)) return false;
  return poolType !== YieldPoolType.NOMINATION_POOL || !isEthereumAddress(address);
}

/** Returns a filter for the accounts that an earning form offers. */
export function accountFilterFunc(
  chainInfoMap: ChainInfoMap,
  poolType: YieldPoolType | StakingType,
  chainSlug: string | undefined,
): (account: WalletAccount) => boolean {
  if (!chainSlug || chainSlug === ALL_KEY) return (account) => defaultAccountFilter(account, poolType);
  const chain = ownValue(chainInfoMap, chainSlug);
  return (account) => defaultAccountFilter(account, poolType, chain) && isAddressOfChain(account.address, chain);
}
