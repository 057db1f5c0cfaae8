import type { Ref } from 'react';
import { isNominationPoolTarget, useGetPoolTargetList } from '@/earning/useGetPoolTargetList';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { i18n } from '@/i18n/i18n';
import { PoolChooser, type TargetSelectorHandle } from './PoolChooser';
import { getRecommendedPools } from './sortPools';

export interface EarningPoolSelectorProps {
  ref?: Ref<TargetSelectorHandle>;
  /** Of the way to earn. */
  slug: string;
  chain: string;
  /** The account that earns. */
  from: string;
  /** The id of the chosen pool. */
  targetPool: string;
  /** Whether the pools are being fetched. */
  poolLoading: boolean;
  disabled?: boolean;
  setForceFetchValidator: (isForced: boolean) => void;
  onSelectItem: (poolId: string) => void;
}

/** The field and list in which the user chooses the nomination pool to join. */
export function EarningPoolSelector({
  ref,
  slug,
  chain,
  from,
  targetPool,
  poolLoading,
  disabled = false,
  setForceFetchValidator,
  onSelectItem,
}: EarningPoolSelectorProps) {
  const pools = useGetPoolTargetList(slug).filter(isNominationPoolTarget);
  const recommendIds = getRecommendedPools(chain);
  const nominations = useYieldPositionDetail(slug, from).compound?.nominations ?? [];

  return (
    <PoolChooser
      ref={ref}
      label={i18n.inputLabel.pool}
      pools={pools}
      chain={chain}
      recommendIds={recommendIds}
      selectedPool={pools.find(({ idStr }) => idStr === targetPool)}
      isLoading={poolLoading}
      // An empty list can be opened: it offers to be fetched again.
      disabled={disabled || nominations.length > 0 || (poolLoading && pools.length === 0)}
      onSelect={onSelectItem}
      onReload={setForceFetchValidator}
    />
  );
}
