/*
 * Decides how a press on the send button ends. submit asks for the newest maximum; an amount equal
 * to it goes to offerAll, anything else is sent as a part, and its response may still lead to
 * offerAll, onError or onSuccess. Both ways pass through send, which checks the recipient before
 * makeAnyTransfer is called. submit does not guard itself against repeated presses, so callers
 * wrap it in runAlone.
 */
import { ownValue } from '@/base/ownValue';
import type { AssetRegistry } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import type { TransferableBalance } from '@/core/balances/useGetBalance';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { useAppSelector } from '@/core/store/store';
import { isInsufficientBalance } from '@/core/transactions/submitResult';
import { useSubmission } from '@/core/transactions/useSubmission';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { dismissKeyboard } from '@/platform/keyboard';
import { isRecipientVerified, NOT_VERIFIED } from './checkRecipient';
import { getTransferAllNotice } from './getTransferAllNotice';
import { makeAnyTransfer, type Transfer } from './transfer';

/** They name a limit: the user needs time to read it. */
const LIMITS = ['You must transfer at least', 'This feature is not available with this token'];

/**
 * Only the first error and the first warning count.
 */
const isShortOfBalance = ({ errors, warnings }: TransactionResponse): boolean =>
  isInsufficientBalance(errors[0]?.message ?? '') || warnings[0]?.warningType === 'notEnoughExistentialDeposit';

export interface SubmitTransferOptions {
  balance: TransferableBalance;
  assets: AssetRegistry;
  onSuccess: (response: TransactionResponse) => void;
  onError: (error: { message: string }) => void;
}

/** Sends what the form holds, once for each press: until then nothing else can be sent. */
export function useSubmitTransfer({ balance, assets, onSuccess, onError }: SubmitTransferOptions) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const { isSubmitting, runAlone } = useSubmission(onError);

  const send = async (transfer: Transfer): Promise<TransactionResponse> => {
    if (!(await isRecipientVerified(transfer.to, transfer))) {
      showAlert('Transaction Blocked', 'Cannot send funds to unverified address on Halvern network.', [{ text: 'OK' }]);
      // The throw keeps callers from reporting success after the alert.
      throw new Error(NOT_VERIFIED);
    }
    const sender = findAccountByAddress(accounts, transfer.from);
    return makeAnyTransfer(transfer, sender, balance.chainInfo, ownValue(assets, transfer.asset));
  };

  const offerAll = async (transfer: Transfer, max: string): Promise<void> => {
    // The response goes straight to onSuccess without another look at the balance, so one offer
    // can't lead to a second.
    const sendAll = async () => onSuccess(await send({ ...transfer, value: max, transferAll: true }));
    const notice = getTransferAllNotice(balance, transfer.asset, max, assets);
    switch (notice.type) {
      case 'none':
        await sendAll();
        break;
      case 'noGas':
        showAlert('Insufficient balance', notice.message, [{ text: 'I understand' }]);
        break;
      case 'warning':
        // The alert is not awaited, so the first run ends while it is still open. The button
        // therefore needs a runAlone of its own.
        showAlert(
          'Pay attention!',
          "After performing this transaction, your account won't have enough balance to pay network fees for other transactions.",
          [
            { text: i18n.buttonTitles.cancel, style: 'cancel' },
            { text: `Transfer ${notice.amount}`, onPress: () => void runAlone(sendAll) },
          ],
        );
    }
  };

  /** `getMax` is asked at the last moment: only the newest maximum shows whether the amount is everything. */
  const submit = async (transfer: Omit<Transfer, 'transferAll'>, getMax: () => Promise<{ value: string }>) => {
    dismissKeyboard();
    const { value: max } = await getMax();
    const part = { ...transfer, transferAll: false };
    // The amounts are compared as strings, so they must be written alike: '500' matches '500'.
    if (transfer.value === max) {
      await offerAll(part, max);
      return;
    }
    const response = await send(part);
    const [error] = response.errors;
    // With a value of '100', a maximum of '500' and a response that reports a shortage, the user
    // is offered all 500. A maximum of '0' leaves nothing to offer, so the response falls through
    // to the branches below.
    if (isShortOfBalance(response) && max !== '0') {
      await offerAll(part, max);
    } else if (error && LIMITS.some((text) => error.message.startsWith(text))) {
      onError(error);
    } else {
      // Responses with other errors end here too, so onSuccess must look at `errors`.
      onSuccess(response);
    }
  };

  return { isSubmitting, runAlone, submit };
}
