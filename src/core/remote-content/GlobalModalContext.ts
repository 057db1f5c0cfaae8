import { createContext, type ReactNode } from 'react';
import type { AppPopupButton } from '@/core/store/records/staticContent';

/** What the app-wide sheet for the service's messages shows. */
export interface GlobalModalOptions {
  /** "popup": shown only until the sheet is first hidden in a run of the app. */
  type?: 'popup' | 'confirmation';
  visible?: boolean;
  title?: string;
  /** Markdown. */
  message?: string;
  buttons?: AppPopupButton[];
  /** Gets the address of the button that has closed the sheet. */
  onPressBtn?: (url?: string) => void;
  /** Takes the place of `buttons`. */
  externalButtons?: ReactNode;
}

export interface GlobalModalHandle {
  /** Replaces all that was shown. */
  setGlobalModal: (options: GlobalModalOptions) => void;
  hideGlobalModal: () => void;
}

export const GlobalModalContext = createContext<GlobalModalHandle>({
  setGlobalModal: () => undefined,
  hideGlobalModal: () => undefined,
});
