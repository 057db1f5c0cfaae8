import { toast, type ToastType } from '@/core/toast/toast';
import { useSubmission } from '@/core/transactions/useSubmission';

interface Navigation {
  isFocused: () => boolean;
  goBack: () => void;
}

export function say(message: string, type: ToastType): void {
  toast.hideAll();
  toast.show(message, { type });
}

/**
 * Has the engine store what a screen is for, once at a time, and then leaves the screen. A user who has gone elsewhere
 * meanwhile stays there.
 *
 * @param failure what the user reads after a refusal or an error
 */
export function useStoring(navigation: Navigation, failure: string) {
  const fail = () => say(failure, 'danger');
  const { isSubmitting: isStoring, runAlone } = useSubmission(fail);

  const store = (request: () => Promise<boolean>, onStored: () => void) =>
    runAlone(async () => {
      if (!(await request())) {
        fail();
        return;
      }
      onStored();
      if (navigation.isFocused()) navigation.goBack();
    });
  return { isStoring, store };
}
