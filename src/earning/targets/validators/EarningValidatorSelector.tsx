import type { Ref } from 'react';
import { ownValue } from '@/base/ownValue';
import type { NominationInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { isValidatorTarget, useGetPoolTargetList } from '@/earning/useGetPoolTargetList';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { ValidatorChooser, type ValidatorSelectorHandle } from './ValidatorChooser';

const noNominations: NominationInfo[] = [];

export interface EarningValidatorSelectorProps {
  ref?: Ref<ValidatorSelectorHandle>;
  /** Of the way to earn. */
  slug: string;
  chain: string;
  /** The account that earns. */
  from: string;
  isSingleSelect?: boolean;
  /** Whether the targets are being fetched. */
  validatorLoading: boolean;
  /** The keys of the chosen targets. */
  selectedValidator: string;
  disabled?: boolean;
  setForceFetchValidator: (isForced: boolean) => void;
  onSelectItem: (keys: string) => void;
}

/** The field and list in which the user chooses validators, collators or dApps to stake on. */
export function EarningValidatorSelector({
  ref,
  slug,
  chain,
  from,
  isSingleSelect = false,
  validatorLoading,
  selectedValidator,
  disabled = false,
  setForceFetchValidator,
  onSelectItem,
}: EarningValidatorSelectorProps) {
  const targets = useGetPoolTargetList(slug).filter(isValidatorTarget);
  const maximum =
    useAppSelector(({ earning }) => ownValue(earning.poolInfoMap, slug)?.statistic?.maxCandidatePerFarmer) || 1;
  return (
    <ValidatorChooser
      ref={ref}
      targets={targets}
      chain={chain}
      nominations={useYieldPositionDetail(slug, from).compound?.nominations ?? noNominations}
      maximum={maximum}
      isSingleSelect={isSingleSelect}
      isLoading={validatorLoading}
      selectedValidator={selectedValidator}
      disabled={disabled || !chain || !from}
      onReload={setForceFetchValidator}
      onSelectItem={onSelectItem}
    />
  );
}
