import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals } from '@/chain-registry/assets';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { resetToHome } from '@/core/navigation/useGoHome';
import { useLastKnown } from '@/core/rendering/useLastKnown';
import { DEFAULT_YIELD_PROCESS, earningReducer } from '@/core/steps/earningProcess';
import { useAppSelector } from '@/core/store/store';
import { usePreCheckAction } from '@/core/transactions/usePreCheckAction';
import { useTransaction } from '@/core/transactions/useTransaction';
import { accountFilterFunc } from '@/earning/accountFilterFunc';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { useBalanceFigures } from '../useBalanceFigures';
import type { EarnValues } from './EarnForm';
import { explainStepError } from './explainStepError';
import { needsTarget } from './selectTargets';
import { useEarnEntry } from './useEarnEntry';
import { useEarnPlan } from './useEarnPlan';
import { showNoEarningData, useEarnSteps } from './useEarnSteps';
import { useEarnTarget } from './useEarnTarget';
import { useMintCheck } from './useMintCheck';
import { usePoolTargets } from './usePoolTargets';

/** The state of the earn screen, and what its controls do. */
export function useEarnTransaction(slug: string, routeTarget: string, isFromPreview: boolean) {
  const transaction = useTransaction('earn', { defaultValues: { slug } });
  const { form } = transaction;
  const formValues = useWatch({ control: form.control }) as Omit<EarnValues, 'target'>;
  const { from, chain, value } = formValues;

  const { accounts, isAllAccount } = useAppSelector(({ accountState }) => accountState);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const pool = useLastKnown(
    useAppSelector(({ earning }) => ownValue(earning.poolInfoMap, slug)),
    slug,
  );
  // Pools report new figures all the time: what follows from their kind alone is not worked out again.
  const { type: poolType, chain: poolChain = '' } = pool ?? {};
  const inputAsset = useGetChainAssetInfo(pool?.metadata.inputAsset);
  const eligibleAccounts = poolType ? accounts.filter(accountFilterFunc(chainInfoMap, poolType, poolChain)) : [];

  // The user is told of the link's target when their account has chosen others; not among all accounts.
  const [hasChosenAccount, setHasChosenAccount] = useState(false);
  const isRouteDecisive = isFromPreview && !isAllAccount && !hasChosenAccount;
  const choice = useEarnTarget({ slug, pool, from, routeTarget, isRouteDecisive });
  const { target, targets } = choice;
  const values = { ...formValues, target };

  const [process, dispatch] = useReducer(earningReducer, DEFAULT_YIELD_PROCESS);
  const isAtStart = process.currentStep === 0;
  const plan = useEarnPlan(values, targets, isAtStart, dispatch);

  const balanceFigures = useBalanceFigures(chain, from, pool);
  const [isDone, setIsDone] = useState(false);
  const { isSubmitting, submit } = useEarnSteps({
    process,
    dispatch,
    values,
    pool,
    targets,
    explainError: (error) =>
      explainStepError(error, getInputValuesFromString(value, _getAssetDecimals(inputAsset)), balanceFigures),
    onDone: (id) => {
      transaction.onTransactionDone(id);
      setIsDone(true);
    },
  });

  const position = useYieldPositionDetail(slug).compound;
  const poolTargets = usePoolTargets(slug, poolChain, chain, from);
  const entry = useEarnEntry({
    isFromPreview,
    position,
    isAllAccount,
    isLoadingTargets: poolTargets.isLoading,
    hasBegun: !isAtStart || isSubmitting || isDone,
    chooseRouteTarget: () => choice.setTarget(routeTarget),
    keepNominations: choice.keepNominations,
  });

  const takeAsset = useEffectEvent(transaction.onChangeAssetValue);
  const inputSlug = inputAsset?.slug;
  useEffect(() => {
    if (inputSlug) takeAsset(inputSlug);
  }, [inputSlug]);

  const isUnusable = isFromPreview && !!pool && eligibleAccounts.length === 0;
  useEffect(() => {
    if (isUnusable) resetToHome();
  }, [isUnusable]);
  const isMissing = !pool && !entry.isWaiting;
  useEffect(() => {
    if (isMissing) showNoEarningData();
  }, [isMissing]);

  const [firstAccount, ...otherAccounts] = eligibleAccounts;
  const isObvious = otherAccounts.length === 0 || (isAllAccount && isFromPreview);
  const defaultAccount = from === '' && isObvious ? firstAccount?.address : undefined;
  const takeAccount = useEffectEvent(transaction.onChangeFromValue);
  useEffect(() => {
    if (defaultAccount) takeAccount(defaultAccount);
  }, [defaultAccount]);

  const [isBalanceReady, setIsBalanceReady] = useState(true);
  const isChecking = useMintCheck(pool?.slug ?? '', from, poolChain);
  const isPlanned = !plan.isPlanning && !plan.missingChain && process.steps.length > 1;
  const isComplete = value !== '' && (!needsTarget(poolType) || targets.length > 0);
  const preCheck = usePreCheckAction(from);

  return {
    title: transaction.title,
    transactionDoneInfo: transaction.transactionDoneInfo,
    form,
    values,
    pool,
    inputAsset,
    eligibleAccounts,
    targets,
    poolTargets,
    process,
    isPlanning: plan.isPlanning,
    isAtStart,
    isDone,
    isSubmitting,
    /** A run that has begun must not go on with other values. */
    isLocked: isSubmitting || !isAtStart,
    entry: { ...entry, isWaiting: entry.isWaiting || isUnusable },
    setIsBalanceReady,
    setTarget: choice.setTarget,
    selectAccount: (address: string) => {
      setHasChosenAccount(true);
      transaction.onChangeFromValue(address);
    },
    canSubmit: isPlanned && isComplete && isBalanceReady && !isChecking && !isSubmitting && !poolTargets.isLoading,
    submit: preCheck(submit, transaction.transactionType),
  };
}
