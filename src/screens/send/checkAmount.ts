/*
 * Tests an amount against a maximum, both given as strings in the smallest unit, and returns the
 * message for the first rule that is broken.
 */
import { Decimal } from '@/base/numbers/decimal';
import { formatBalance } from '@/components/design-system-ui/number/formatBalance';
import { isInvalidAmountValue } from '@/components/fields/invalidAmount';
import { i18n } from '@/i18n/i18n';

/** What is wrong with an amount in the token's smallest unit, if anything is. */
export function checkAmount(value: string, max: string, decimals: number): string | undefined {
  const { errorMessage } = i18n;
  // The mark for invalid input and the empty text are caught before `Decimal` has to read them.
  if (isInvalidAmountValue(value)) return errorMessage.invalidAmount;
  if (!value) return errorMessage.amountRequiredError;
  if (!new Decimal(value).gt(0)) return errorMessage.amountMustBeGreaterThanZero;
  // With a maximum of `250` and two decimals, `251` is refused and the message shows `2.5`, while
  // `250` itself passes.
  return new Decimal(value).gt(max)
    ? i18n.formatString(errorMessage.amountMustBeEqualOrLessThan, formatBalance(max, decimals))
    : undefined;
}
