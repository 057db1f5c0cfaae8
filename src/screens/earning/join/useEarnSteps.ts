import type { Dispatch } from 'react';
import type { YieldPoolInfo, YieldPoolTarget, YieldStep, YieldTokenFee } from '@/core/messages/records/earning';
import type { EarningProcessState } from '@/core/steps/earningProcess';
import type { StepAction, StepError } from '@/core/steps/stepProcess';
import { ERROR_DURATION, showDanger } from '@/core/toast/showDanger';
import { LOST_CONNECTION_TEXT } from '@/core/transactions/useHandleSubmitTransaction';
import { useSubmission } from '@/core/transactions/useSubmission';
import { getValidatorLabel } from '@/earning/rules/targets';
import { showAlert } from '@/platform/alert';
import { askForMoreTargets } from './askForMoreTargets';
import type { EarnValues } from './EarnForm';
import { getJoinData } from './getJoinData';
import { sendEarnStep, type StepOutcome } from './sendEarnStep';

export const showNoEarningData = (): void =>
  showAlert('Unable to get earning data', 'Please, go back and try again later');

export interface EarnStepsOptions {
  process: EarningProcessState;
  dispatch: Dispatch<StepAction<YieldStep, YieldTokenFee>>;
  values: EarnValues;
  pool: YieldPoolInfo | undefined;
  targets: YieldPoolTarget[];
  explainError: (error: StepError) => void;
  /** The last step was accepted, as this transaction. */
  onDone: (id: string) => void;
}

/** Takes the steps of the plan one after the other, from the current one on, until one fails. */
export function useEarnSteps({ process, dispatch, values, pool, targets, explainError, onDone }: EarnStepsOptions) {
  const { isSubmitting, runAlone } = useSubmission(explainError);

  const finish = (outcome: StepOutcome, step: number) => {
    switch (outcome.type) {
      case 'done':
        if (outcome.result !== true && outcome.result.id) onDone(outcome.result.id);
        return;
      case 'nothing':
        return;
      case 'connectionLost':
        showDanger(LOST_CONNECTION_TEXT, ERROR_DURATION);
        return;
    }
    const { type, error: payload } = outcome;
    if (type !== 'rejected') explainError(payload);
    // What was sent must not be sent again from the form: only the failed step is tried again.
    dispatch({ type: step > 1 ? 'STEP_ERROR' : 'STEP_ERROR_ROLLBACK', payload });
  };

  const takeSteps = async (joined: YieldPoolInfo) => {
    const { steps, feeStructure: totalFee } = process;
    let step = process.currentStep;
    for (;;) {
      dispatch({ type: 'STEP_SUBMIT' });
      const data = getJoinData(joined, values, targets, totalFee[step]);
      const outcome = await sendEarnStep({ path: { steps, totalFee }, data }, step);
      if (outcome.type === 'done') dispatch({ type: 'STEP_COMPLETE', payload: outcome.result });
      if (outcome.type !== 'done' || step === steps.length - 1) {
        finish(outcome, step);
        return;
      }
      step += 1;
    }
  };

  const submit = () =>
    void runAlone(async () => {
      if (!pool) {
        showNoEarningData();
        return;
      }
      const count = Math.max(targets.length, 1);
      const maximum = pool.statistic?.maxCandidatePerFarmer ?? 1;
      const isWellSpread = count >= maximum || getValidatorLabel(values.chain) !== 'Validator';
      if (isWellSpread || (await askForMoreTargets(count, maximum))) await takeSteps(pool);
    });

  return { isSubmitting, submit };
}
