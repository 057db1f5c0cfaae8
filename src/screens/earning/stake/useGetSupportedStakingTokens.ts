/*
 * Collects the inputs for choosing the tokens that can be staked and leaves the choice itself to
 * `getSupportedStakingTokens`.
 */
import type { StakingType } from '@/base/enums/earning';
import type { ChainAsset } from '@/chain-registry/types';
import { useChainAssets } from '@/core/assets/useChainAssets';
import { useChainChecker } from '@/core/chains/useChainChecker';
import { useAppSelector } from '@/core/store/store';
import { getSupportedStakingTokens } from './getSupportedStakingTokens';

export function useGetSupportedStakingTokens(stakingType: StakingType, address: string, chain?: string): ChainAsset[] {
  // Two selectors, each returning a slice as the store holds it: one selector that built an object
  // of both would return a new reference each time and cause needless renders.
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const { chainAssetRegistry: assets } = useChainAssets();
  const { checkChainConnected: isChainActive } = useChainChecker(false);
  return getSupportedStakingTokens({ chainInfoMap, assets, accounts, isChainActive }, stakingType, address, chain);
}
