/*
 * Wraps a two-button alert in a promise that a caller can await: "Continue" gives true, "Go back"
 * false. It stays pending until one of them is pressed.
 */
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** Whether the user is content with fewer validators than possible. */
export const askForMoreTargets = (count: number, maximum: number): Promise<boolean> =>
  new Promise((resolve) => {
    // One validator gets the singular; 0 or 2 get "validators".
    showAlert(
      i18n.warningTitle.payAttention,
      `You are recommended to choose ${maximum} validators to optimize your earnings. Do you wish to continue with ${count} validator${count === 1 ? '' : 's'}?`,
      [
        { text: 'Go back', onPress: () => resolve(false) },
        { text: 'Continue', onPress: () => resolve(true) },
      ],
    );
  });
