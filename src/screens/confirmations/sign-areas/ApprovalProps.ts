import type { ReactNode } from 'react';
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
  /**
   * Has the engine sign with the open keyring, or hands it the signature of a cold device, and shows what became of it.
   * Returns whether there is a new code for the device, since the old one came too late.
   */
  approve: (signature?: string) => Promise<boolean>;
  /** What a cold device is asked to sign, as a code. */
  code: ReactNode;
  navigation: PopupNavigation;
}
