/*
 * Lets the user choose whom to nominate, starting from the account's present nominations on relay
 * chains and from an empty choice elsewhere. The proposal and later picks leave through the same
 * callback, so the parent holds the chosen value as one string. Props not used here, the ref among
 * them, pass straight on to the chooser.
 */
import { useEffect, useEffectEvent, type Ref } from 'react';
import { StakingType } from '@/base/enums/earning';
import type { NominationInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { getNominatedKeys } from '@/earning/targets/validators/selection';
import { ValidatorChooser, type ValidatorSelectorHandle } from '@/earning/targets/validators/ValidatorChooser';
import type { StakeTargetProps } from './stakeTargetProps';
import { useGetChainStakingMetadata } from './useGetChainStakingMetadata';
import { useGetNominatorInfo } from './useGetNominatorInfo';
import { useGetValidatorList } from './useGetValidatorList';

/**
 * One shared array keeps the reference the same between renders, which a fresh `[]` would not.
 */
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

  // Where there is one target alone, another one is to be chosen.
  const proposedKeys = isInStakingGroup('relay', chain) ? getNominatedKeys(nominations).join() : '';
  const propose = useEffectEvent((keys: string) => chooserProps.onSelectItem(keys));
  // The keys are joined to a string because effects compare arrays by reference. Nominations
  // loaded again with the same content give an equal string, so the user's own choice is not
  // overwritten.
  useEffect(() => propose(proposedKeys), [proposedKeys]);

  // A limit that is missing or 0 becomes 1, so at least one target can be chosen.
  return (
    <ValidatorChooser
      {...chooserProps}
      chain={chain}
      targets={useGetValidatorList(chain, StakingType.NOMINATED)}
      nominations={nominations}
      maximum={useGetChainStakingMetadata(chain)?.maxValidatorPerNominator || 1}
      isLoading={validatorLoading}
      disabled={disabled || !chain || !from}
      onReload={setForceFetchValidator}
    />
  );
}
