import { Decimal } from '@/base/numbers/decimal';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** The figures behind "Insufficient balance": decimal texts in whole tokens. */
export interface InsufficientBalanceInfo {
  availableBalance: string;
  symbol: string;
  existentialDeposit: string;
  /** What an earning pool wants to stay on the account. */
  maintainBalance?: string;
}

/** `isTooMuch`: there is something, but less than the amount; otherwise the fee is what can't be paid. */
export function explainShortBalance(
  { availableBalance, symbol, existentialDeposit, maintainBalance = '12' }: InsufficientBalanceInfo,
  isTooMuch = !new Decimal(availableBalance).isZero(),
): void {
  const { insufficientBalanceMessage, insufficientBalanceMessageV2 } = i18n.warningMessage;
  const message = isTooMuch
    ? insufficientBalanceMessageV2
    : i18n.formatString(insufficientBalanceMessage, availableBalance, symbol, existentialDeposit, maintainBalance);
  showAlert(i18n.warningTitle.insufficientBalance, message, [{ text: 'I understand' }]);
}
