/*
 * Turns the outcome of a submitted transaction into what the screen does next. onSuccess lets
 * readSubmitResult sort the engine's answer, then reports the id, does nothing, or explains the
 * refusal and goes back to the form; onError does the last for an error that came in place of an
 * answer. Neither keeps state: they work through the callbacks, toasts and the shared modal.
 */
import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AppModalContext } from '@/core/confirm-modal/AppModalContext';
import { explainError } from '@/core/messages/explainError';
import type { AmountData } from '@/core/messages/records/balances';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { ERROR_DURATION, showDanger } from '@/core/toast/showDanger';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { explainShortBalance, type InsufficientBalanceInfo } from './explainShortBalance';
import { readSubmitResult } from './submitResult';

export const LOST_CONNECTION_TEXT =
  'Your selected network has lost connection. Update it by re-enabling it or changing network provider';

/**
 * What follows from the engine's answer to a transaction.
 *
 * @param onDone gets the transaction's id
 * @param setIsDone true shows the result in place of the form
 * @param onRefused runs after every answer with errors or warnings
 * @param getBalanceInfo lets a missing balance be explained; without it a toast appears
 */
export function useHandleSubmitTransaction(
  onDone: (id: string) => void,
  setIsDone: (isDone: boolean) => void,
  onRefused?: () => void,
  setHasWarning?: (hasWarning: boolean) => void,
  getBalanceInfo?: (estimateFee: AmountData) => InsufficientBalanceInfo,
) {
  const navigation = useNavigation();
  const { setConfirmModal, hideConfirmModal } = useContext(AppModalContext);

  // Only opens the dialog and does not wait for the user, so the steps after the switch run while
  // it is still open.
  const offerUpdate = (chainName?: string) =>
    setConfirmModal({
      visible: true,
      title: i18n.header.updateChain,
      message: i18n.common.updateChainMessage,
      completeBtnTitle: i18n.buttonTitles.update,
      onCancelModal: hideConfirmModal,
      onCompleteModal: () => {
        navigation.navigate('NetworksSetting', { chainName });
        hideConfirmModal();
      },
    });

  // A case that returns skips the common ending below the switch; one that breaks goes through it.
  // An id with the warning "Careful" is read as refused: the toast says "Careful", onRefused runs,
  // the form comes back and setHasWarning gets true.
  const onSuccess = (response: TransactionResponse): void => {
    const result = readSubmitResult(response);
    switch (result.type) {
      case 'accepted':
        setIsDone(true);
        onDone(result.id);
        return;
      case 'nothing':
        return;
      // Nothing is shown, but the ending must still run so that the form comes back.
      case 'rejected':
        break;
      case 'networkOutdated':
        offerUpdate(result.chainName);
        break;
      case 'connectionLost':
        toast.show(LOST_CONNECTION_TEXT, { type: 'danger', duration: ERROR_DURATION });
        break;
      case 'insufficientBalance':
        if (getBalanceInfo) {
          explainShortBalance(getBalanceInfo(result.estimateFee));
        } else {
          showDanger(result.message);
        }
        break;
      case 'refused':
        showDanger(result.message);
    }
    onRefused?.();
    setIsDone(false);
    // Asked of the response itself, because a refused result does not tell an error from a
    // warning.
    if (response.warnings.length > 0) setHasWarning?.(true);
  };

  const onError = (error: { message: string }): void => {
    setIsDone(false);
    showDanger(explainError(error), ERROR_DURATION);
  };

  return { onSuccess, onError };
}
