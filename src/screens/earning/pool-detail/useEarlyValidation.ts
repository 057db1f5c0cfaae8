/*
 * Sends the join check for a pool and the current account, then either calls onPassed or shows the
 * reason in an alert. isBusy is true from the press until the answer that counts has come.
 */
import { useEffect, useState } from 'react';
import { createAsking } from '@/base/createAsking';
import { explainError } from '@/core/messages/explainError';
import type { YieldEarlyValidation } from '@/core/messages/records/earning';
import { earlyValidateJoin } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** Asks whether the current account could join at all. Only the answer to the last press counts, while the sheet is open. */
export function useEarlyValidation(
  slug: string,
  onPassed: () => void,
  closeLabel: string = i18n.buttonTitles.iUnderStand,
) {
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  // createAsking is passed as an initialiser, so one object lasts through all renders and can tell
  // a newer press from an older one.
  const [asking] = useState(createAsking);
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => asking.drop, [asking]);

  const validate = (): void => {
    setIsBusy(true);
    // A failed request is turned into a refusal, so it takes the same path as a real one: isBusy
    // is reset and the alert explains the error.
    const answer = earlyValidateJoin({ slug, address }).catch((error: Error): YieldEarlyValidation => ({
      passed: false,
      errorMessage: explainError(error),
    }));
    void asking.ask(answer, ({ passed, errorMessage = '' }) => {
      setIsBusy(false);
      if (passed) onPassed();
      else showAlert(i18n.warningTitle.payAttention, errorMessage, [{ text: closeLabel }]);
    });
  };

  return { isBusy, validate };
}
