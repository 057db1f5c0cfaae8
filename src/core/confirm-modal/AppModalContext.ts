import { createContext } from 'react';

/** What the app-wide question says, and what follows from its answers. */
export interface ConfirmModalInfo {
  visible?: boolean;
  title?: string;
  message?: string;
  /** Of the button that says yes; "Connect" when there is none. */
  completeBtnTitle?: string;
  /** Slug of a chain, whose logo takes the place of the plugs. */
  messageIcon?: string;
  onCancelModal?: () => void;
  onCompleteModal?: () => void;
}

export interface AppModal {
  /** Replaces the whole question. */
  setConfirmModal: (info: ConfirmModalInfo) => void;
  hideConfirmModal: () => void;
}

/** The one question that any screen can ask above all screens. */
export const AppModalContext = createContext<AppModal>({
  setConfirmModal: () => undefined,
  hideConfirmModal: () => undefined,
});
