import type { Ref } from 'react';
import { StakingType } from '@/base/enums/earning';
import type { NominationInfo } from '@/core/messages/records/earning';
import { ValidatorChooser, type ValidatorSelectorHandle } from '@/earning/targets/validators/ValidatorChooser';
import type { StakeTargetProps } from './stakeTargetProps';
import { useGetChainStakingMetadata } from './useGetChainStakingMetadata';
import { useGetNominatorInfo } from './useGetNominatorInfo';
import { useGetValidatorList } from './useGetValidatorList';

const noNominations: NominationInfo[] = [];

export interface ValidatorSelectorProps extends StakeTargetProps {
  ref?: Ref<ValidatorSelectorHandle>;
  isSingleSelect?: boolean;
  validatorLoading: boolean;
  selectedValidator: string;
}

/** The validators, collators or dApps to stake on. */
export function ValidatorSelector({
  chain,
  from,
  disabled,
  validatorLoading,
  setForceFetchValidator,
  ...chooserProps
}: ValidatorSelectorProps) {
  const [nominator] = useGetNominatorInfo(chain, StakingType.NOMINATED, from);
  const nominations = nominator?.nominations ?? noNominations;
  return (
    <ValidatorChooser
      {...chooserProps}
      chain={chain}
      targets={useGetValidatorList(chain, StakingType.NOMINATED)}
      nominations={nominations}
      startsAnewWith={nominations.map(({ validatorAddress }) => validatorAddress).join()}
      maximum={useGetChainStakingMetadata(chain)?.maxValidatorPerNominator || 1}
      isLoading={validatorLoading}
      disabled={disabled || !chain || !from}
      onReload={setForceFetchValidator}
    />
  );
}
