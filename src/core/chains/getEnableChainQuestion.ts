import type { ConfirmModalInfo } from '@/core/confirm-modal/AppModalContext';
import { i18n } from '@/i18n/i18n';

/** What to ask before a chain is switched on. */
export const getEnableChainQuestion = (slug: string): ConfirmModalInfo => ({
  visible: true,
  title: i18n.common.enableChain,
  message: i18n.common.enableChainMessage,
  completeBtnTitle: i18n.buttonTitles.enable,
  messageIcon: slug,
});
