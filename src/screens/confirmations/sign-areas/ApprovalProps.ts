import type { AccountSignMode } from '@/core/accounts/signMode';
import type { PopupNavigation } from '../ConfirmationBody';

/** What a sign area hands to the way in which its account approves. */
export interface ApprovalProps {
  mode: AccountSignMode;
  isBusy: boolean;
  isDisabled: boolean;
  /** Also disables the other button. */
  setIsBusy: (isBusy: boolean) => void;
  /** False when the request has expired: it is then being refused. */
  checkDeadline: () => boolean;
  /** Has the engine sign with the open keyring, and shows what became of it. */
  approve: () => Promise<void>;
  navigation: PopupNavigation;
}
