/*
 * Gathers the state and the sending that the stake screens have in common. The form holds the
 * chosen account and chain; the slug leads to the pool, the pool to the chain and to the accounts
 * that may act, and the account to its position. Effects write the pool's chain and a sole owner
 * back into the form. A screen builds its own request and hands it to submit, while canSubmit
 * tells it when the button may work.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { ownValue } from '@/base/ownValue';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { useAppSelector } from '@/core/store/store';
import type { TransactionAction } from '@/core/transactions/kinds';
import { showSubmission } from '@/core/transactions/showSubmission';
import { useHandleSubmitTransaction } from '@/core/transactions/useHandleSubmitTransaction';
import { usePreCheckReadOnly } from '@/core/transactions/usePreCheckReadOnly';
import { useSubmission } from '@/core/transactions/useSubmission';
import { useTransaction, type TransactionValues } from '@/core/transactions/useTransaction';
import { accountFilterFunc } from '@/earning/accountFilterFunc';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { useBalanceFigures } from '../useBalanceFigures';
import type { PositionFilter } from './positionFilters';

/** In ms: a touch that was meant for the screen before sends nothing. */
const START_HOLD = 500;

/** What all screens share that do something with a stake: whose it is, and how the request goes out. */
export function usePositionAction(action: TransactionAction, slug: string, isUsable: PositionFilter) {
  const transaction = useTransaction(action);
  const { from, chain } = useWatch({ control: transaction.form.control }) as TransactionValues;
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const pool = useAppSelector(({ earning }) => ownValue(earning.poolInfoMap, slug));
  // The position of the chosen account, which changes with `from`; the call below names no account
  // and serves to find the owners.
  const [position] = useYieldPositionDetail(slug, from).list;

  const usablePositions = useYieldPositionDetail(slug).list.filter(isUsable);
  const hasUsablePosition = ({ address }: { address: string }) =>
    usablePositions.some((usable) => isSameAddress(usable.address, address));
  // An account must both suit the pool's type and chain and have a position that passes the
  // screen's filter. Until the pool is known nobody is offered.
  const owners = pool
    ? accounts.filter(accountFilterFunc(chainInfoMap, pool.type, pool.chain)).filter(hasUsablePosition)
    : [];

  // An effect event calls the latest handler without being a dependency, so the effect runs when
  // the pool's chain changes and not on each render.
  const takeChain = useEffectEvent(transaction.onChangeChainValue);
  useEffect(() => takeChain(pool?.chain ?? ''), [pool?.chain]);
  // A single owner is chosen for the user. Once `from` is set this turns undefined, so the effect
  // doesn't override a later choice.
  const onlyOwner = from === '' && owners.length === 1 ? owners[0]?.address : undefined;
  const takeAccount = useEffectEvent(transaction.onChangeFromValue);
  useEffect(() => {
    if (onlyOwner) takeAccount(onlyOwner);
  }, [onlyOwner]);

  const [isHeld, setIsHeld] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsHeld(false), START_HOLD);
    // Clears the timer if the screen goes away within the 500 ms.
    return () => clearTimeout(timer);
  }, []);

  const [isDone, setIsDone] = useState(false);
  // Starts as true, so a screen that never reports on the balance is not blocked by it.
  const [isBalanceReady, setIsBalanceReady] = useState(true);
  const balanceFigures = useBalanceFigures(chain, from, pool);
  const { onSuccess, onError } = useHandleSubmitTransaction(
    transaction.onTransactionDone,
    setIsDone,
    undefined,
    undefined,
    () => balanceFigures,
  );
  const { isSubmitting, runAlone } = useSubmission(onError);
  const preCheck = usePreCheckReadOnly(undefined, from);

  return {
    title: transaction.title,
    transactionDoneInfo: transaction.transactionDoneInfo,
    from,
    chain,
    pool,
    position,
    owners,
    isDone,
    isSubmitting,
    canSubmit: from !== '' && !isHeld && isBalanceReady && !isSubmitting,
    setIsBalanceReady,
    selectAccount: transaction.onChangeFromValue,
    /** Without a position there is nothing to send a request about. */
    submit: (send: () => Promise<TransactionResponse>) =>
      preCheck(() => {
        // `send` is called only here, after the check for read-only accounts and only with a
        // position. Calling it earlier would start the request before either had its say, which is
        // why screens pass a function and not a promise.
        if (position) void runAlone(async () => onSuccess(await showSubmission(send())));
      })(),
  };
}

export type PositionAction = ReturnType<typeof usePositionAction>;
