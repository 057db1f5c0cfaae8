/*
 * Sorts the message of a failed step into three answers: the alert for a short balance, an alert
 * that repeats the message for a transfer limit, and a toast for the rest.
 */
import { Decimal } from '@/base/numbers/decimal';
import type { StepError } from '@/core/steps/stepProcess';
import { ERROR_DURATION, showDanger } from '@/core/toast/showDanger';
import { explainShortBalance, type InsufficientBalanceInfo } from '@/core/transactions/explainShortBalance';
import { isInsufficientBalance } from '@/core/transactions/submitResult';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** They mean an amount that can't be brought from the other chain. */
export const insufficientXCMMessages = ['You can only enter a maximum'];

/** `amount` is in whole tokens. */
export function explainStepError({ message }: StepError, amount: string, balance: InsufficientBalanceInfo): void {
  if (isInsufficientBalance(message)) {
    // The amount exceeds the balance only if that is not zero: 8 against 500 gives true, 8 against
    // 5 or 0 against 5 false.
    const available = new Decimal(balance.availableBalance);
    explainShortBalance(balance, !available.isZero() && available.lt(amount));
  } else if (insufficientXCMMessages.some((text) => message.includes(text))) {
    showAlert(i18n.warningTitle.insufficientBalance, message, [{ text: i18n.buttonTitles.iUnderStand }]);
  } else {
    showDanger(message, ERROR_DURATION);
  }
}
