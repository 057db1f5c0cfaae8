/*
 * Turns the values of the stake form into what the screen shows and the one action it offers.
 * Chain, account and staking type select the figures, the nominator record and the possible
 * targets; the target kept as text in the form is then looked up among those targets. `canSubmit`
 * joins that lookup with the amount check and the loading states. `submit` goes through the
 * read-only check, sends the request for a pool or for validators, and passes the outcome to the
 * transaction handler.
 */
import { useState } from 'react';
import { StakingType } from '@/base/enums/earning';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { useGetNativeTokenBasicInfo } from '@/core/chains/useGetNativeTokenBasicInfo';
import { submitBonding, submitPoolBonding } from '@/core/messages/requests';
import { showSubmission } from '@/core/transactions/showSubmission';
import { useHandleSubmitTransaction } from '@/core/transactions/useHandleSubmitTransaction';
import { usePreCheckReadOnly } from '@/core/transactions/usePreCheckReadOnly';
import { useSubmission } from '@/core/transactions/useSubmission';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { parseNominations } from '@/earning/rules/validatorKeys';
import { checkStakeAmount, getMinimumActive } from './stakeAmount';
import { useGetChainStakingMetadata } from './useGetChainStakingMetadata';
import { useGetNominatorInfo } from './useGetNominatorInfo';
import { useGetValidatorList } from './useGetValidatorList';
import { useStakeForm } from './useStakeForm';
import { useStakeOptions } from './useStakeOptions';

/** The state of the screen, and what its controls do. */
export function useStake(routeChain: string, routeType: string) {
  const stakeForm = useStakeForm(routeChain, routeType);
  const { transaction, values } = stakeForm;
  const { from, chain, asset, value, stakingType, pool, validator } = values;
  const isPooled = stakingType === StakingType.POOLED;
  const options = useStakeOptions(chain, from, stakingType);

  const figures = useGetChainStakingMetadata(chain);
  const [nominator] = useGetNominatorInfo(chain, stakingType, from);
  // Both lists are read whatever the staking type is, since hooks must not be called
  // conditionally.
  const selectedPool = useGetValidatorList(chain, StakingType.POOLED).find(({ idStr }) => idStr === pool);
  const validators = useGetValidatorList(chain, StakingType.NOMINATED);
  const chosenAddresses = validator ? parseNominations(validator) : [];
  // Keys that are not in the fetched list drop out: of three chosen keys with two known, two
  // validators are sent. They come in the order of the list, not of the choice.
  const selectedValidators = validators.filter(({ address }) => chosenAddresses.includes(address));
  // Text in the form is not enough; the target has to be found among those fetched for this chain.
  const hasTarget = isPooled ? selectedPool !== undefined : selectedValidators.length > 0;

  const { decimals, symbol } = useGetNativeTokenBasicInfo(chain);
  const freeBalance = useGetBalance(chain, from, undefined, true).nativeTokenBalance.value || '0';
  // An account that has bonded before on a chain of the relay group may nominate with an amount of
  // zero: the request then carries the chosen validators and no new funds. Joining a pool does not
  // get this exception.
  const isZeroAllowed = !isPooled && !!nominator?.isBondedBefore && isInStakingGroup('relay', chain);
  // Gives undefined for an acceptable amount, which is what `canSubmit` tests for.
  const checkAmount = (amount: string) => checkStakeAmount(amount, { freeBalance, decimals, isZeroAllowed });

  const isInVaraPool = isPooled && chain === 'vara_network';
  const minAmount = useGetChainAssetInfo(asset)?.minAmount ?? '0';
  const [isDone, setIsDone] = useState(false);
  // Starts as true, so the button is held back only after a control has called
  // `setIsBalanceReady(false)`.
  const [isBalanceReady, setIsBalanceReady] = useState(true);
  // The last argument is a callback because the decimals and symbol arrive with `fee`.
  const { onSuccess, onError } = useHandleSubmitTransaction(
    transaction.onTransactionDone,
    setIsDone,
    undefined,
    undefined,
    isInVaraPool
      ? (fee) => ({
          existentialDeposit: getInputValuesFromString(minAmount, fee.decimals),
          availableBalance: getInputValuesFromString(freeBalance, fee.decimals),
          symbol: fee.symbol,
        })
      : undefined,
  );
  const { isSubmitting, runAlone } = useSubmission(onError);
  const preCheck = usePreCheckReadOnly(undefined, from);

  // The fields common to both requests are built once; the target differs, as a pool is a single
  // record and validators are a list.
  const send = () => {
    const common = { amount: value, chain, nominatorMetadata: nominator };
    return isPooled
      ? submitPoolBonding({ ...common, selectedPool, address: from })
      : submitBonding({ ...common, selectedValidators, address: from, type: StakingType.NOMINATED });
  };

  // `submit` does not consult `canSubmit`, so the control that calls it has to be disabled by that
  // value.
  return {
    ...stakeForm,
    figures,
    /** In the token's smallest unit. */
    minimumActive: getMinimumActive(figures, stakingType, validators, chosenAddresses),
    unit: { decimals, symbol },
    selectedPool,
    options,
    checkAmount,
    isInVaraPool,
    isDone,
    isSubmitting,
    setIsBalanceReady,
    canSubmit:
      value !== '' &&
      checkAmount(value) === undefined &&
      hasTarget &&
      isBalanceReady &&
      !options.isLoading &&
      !isSubmitting,
    submit: preCheck(() => void runAlone(async () => onSuccess(await showSubmission(send())))),
  };
}
