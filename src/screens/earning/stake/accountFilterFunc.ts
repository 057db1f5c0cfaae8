import { ALL_KEY } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfoMap } from '@/chain-registry/types';
import { AccountAddressType, getAccountAddressType } from '@/core/accounts/getAccountAddressType';
import { getFilteredAccount } from '@/core/navigation/getFilteredAccount';

const { ETHEREUM, SUBSTRATE } = AccountAddressType;

/**
 * Returns a filter for accounts that can stake on a chain, or on any. Unlike joining a pool step by step, this leaves
 * out accounts that are only watched.
 */
export function accountFilterFunc(chainInfoMap: ChainInfoMap, stakingType: StakingType, chainSlug = '') {
  const isAnyChain = chainSlug === '' || chainSlug === ALL_KEY;
  const chain = ownValue(chainInfoMap, chainSlug);
  return (account: WalletAccount): boolean => {
    const kind = getAccountAddressType(account.address);
    const canStake = kind === SUBSTRATE || (kind === ETHEREUM && stakingType !== StakingType.POOLED);
    if (!canStake || account.isReadOnly) return false;
    return isAnyChain || (chain !== undefined && getFilteredAccount(chain)(account));
  };
}
