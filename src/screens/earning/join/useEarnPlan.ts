import { useEffect, useEffectEvent, useId, useState, type Dispatch } from 'react';
import { addLazy, removeLazy } from '@/base/addLazy';
import { createAsking } from '@/base/createAsking';
import { fillSentence } from '@/base/fillSentence';
import { ownValue } from '@/base/ownValue';
import type { OptimalYieldPath, YieldPoolTarget, YieldStep, YieldTokenFee } from '@/core/messages/records/earning';
import { getOptimalYieldPath } from '@/core/messages/requests';
import { useSameFields } from '@/core/rendering/useSameFields';
import type { StepAction } from '@/core/steps/stepProcess';
import { store } from '@/core/store/store';
import { ERROR_DURATION, showDanger } from '@/core/toast/showDanger';
import type { EarnValues } from './EarnForm';

/** In ms. */
const TYPING_PAUSE = 1000;
const LONGEST_PAUSE = 5000;

/** Has the steps planned again whenever the form changes, until the first of them has been taken. */
export function useEarnPlan(
  { from, value, slug, target }: Pick<EarnValues, 'from' | 'value' | 'slug' | 'target'>,
  targets: YieldPoolTarget[],
  isAtStart: boolean,
  dispatch: Dispatch<StepAction<YieldStep, YieldTokenFee>>,
) {
  const request = useSameFields({ address: from, amount: value, slug, targetsText: target && JSON.stringify(targets) });
  const [plannedRequest, setPlannedRequest] = useState<typeof request>();
  const [missingChain, setMissingChain] = useState<string>();
  const [asking] = useState(createAsking);
  // The screen's own: below it another one may be open, with a plan of its own.
  const lazyKey = `earning.step.loading${useId()}`;

  const takePlan = ({ steps, totalFee, connectionError }: OptimalYieldPath) => {
    dispatch({ type: 'STEP_CREATE', payload: { steps, feeStructure: totalFee } });
    setMissingChain(connectionError);
    if (connectionError) {
      const networkName = ownValue(store.getState().chainStore.chainInfoMap, connectionError)?.name ?? connectionError;
      showDanger(fillSentence('Please enable {{networkName}} network', { networkName }), ERROR_DURATION);
    }
  };
  const plan = useEffectEvent((newest: typeof request) => {
    if (newest === plannedRequest) return;
    asking.drop();
    const { targetsText, ...query } = newest;
    const ask = () =>
      asking.ask(
        getOptimalYieldPath({ ...query, ...(targetsText && { targets }) }).catch(() => undefined),
        (path) => {
          setPlannedRequest(newest);
          if (path) takePlan(path);
        },
      );
    addLazy(lazyKey, () => void ask(), TYPING_PAUSE, LONGEST_PAUSE, false);
  });
  useEffect(() => {
    if (isAtStart) plan(request);
  }, [request, isAtStart]);
  useEffect(
    () => () => {
      removeLazy(lazyKey);
      asking.drop();
    },
    [lazyKey, asking],
  );

  return { isPlanning: isAtStart && plannedRequest !== request, missingChain };
}
