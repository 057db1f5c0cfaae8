/*
 * Lets the user pick a nomination pool and proposes one beforehand. The pool the account is
 * already in comes first, then the one recommended for the chain, then an empty choice. The
 * proposal goes out through the same callback as a pick by hand, so the parent holds the only copy
 * of the choice.
 */
import { useEffect, useEffectEvent } from 'react';
import { PREDEFINED_STAKING_POOL } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import { PoolChooser } from '@/earning/targets/pools/PoolChooser';
import type { NominationPoolDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import type { StakeTargetProps } from './stakeTargetProps';
import { useGetNominatorInfo } from './useGetNominatorInfo';
import { useGetValidatorList } from './useGetValidatorList';

/**
 * The later key wins, so 50 holds for vara_network even if the predefined pools name another.
 */
const recommendedPools = { ...PREDEFINED_STAKING_POOL, vara_network: 50 };

export interface PoolSelectorProps extends StakeTargetProps {
  poolLoading: boolean;
  selectedPool: NominationPoolDataType | undefined;
}

/** The nomination pool to join. An account can be a member of one alone. */
export function PoolSelector({
  chain,
  from,
  onSelectItem,
  poolLoading,
  selectedPool,
  disabled,
  setForceFetchValidator,
}: PoolSelectorProps) {
  const pools = useGetValidatorList(chain, StakingType.POOLED);
  const [nominator] = useGetNominatorInfo(chain, StakingType.POOLED, from);
  // For the pooled type the first nomination carries the pool. Without one this is undefined,
  // which leaves the chooser enabled.
  const joinedPool = nominator?.nominations[0]?.validatorAddress;
  const recommendedPool = ownValue(recommendedPools, chain)?.toString();

  const proposedPool = joinedPool ?? recommendedPool ?? '';
  // An effect event sees the latest onSelectItem without being a dependency. The parent passes a
  // new function on each render, which would otherwise repeat the proposal and overwrite the
  // user's pick.
  const propose = useEffectEvent((pool: string) => onSelectItem(pool));
  useEffect(() => propose(proposedPool), [proposedPool]);

  return (
    <PoolChooser
      label={i18n.inputLabel.selectPool}
      pools={pools}
      chain={chain}
      selectedPool={selectedPool}
      isLoading={poolLoading}
      disabled={disabled || joinedPool !== undefined || pools.length === 0}
      onSelect={onSelectItem}
      onPressLightningBtn={recommendedPool === undefined ? undefined : () => onSelectItem(recommendedPool)}
      onReload={setForceFetchValidator}
    />
  );
}
