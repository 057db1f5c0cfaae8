import { useContext } from 'react';
import { ownValue } from '@/base/ownValue';
import { AppModalContext } from '@/core/confirm-modal/AppModalContext';
import { useAppSelector } from '@/core/store/store';
import { getEnableChainQuestion } from './getEnableChainQuestion';
import { useChainChecker } from './useChainChecker';

/** In ms: the chooser in which the chain was picked has left the screen by then. */
const PROMPT_DELAY = 700;
/** In ms: the button can be seen to have been pressed. */
const HIDE_DELAY = 300;

/** Offers to switch on a chain that the user has picked, but not switched on. */
export function useEnableChainPrompt() {
  const { setConfirmModal, hideConfirmModal } = useContext(AppModalContext);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { turnOnChain, checkChainConnected } = useChainChecker();

  const showPopupEnableChain = (slug: string): void => {
    if (!ownValue(chainInfoMap, slug) || checkChainConnected(slug)) return;
    const info = {
      ...getEnableChainQuestion(slug),
      onCancelModal: hideConfirmModal,
      onCompleteModal: () => {
        turnOnChain(slug);
        setTimeout(hideConfirmModal, HIDE_DELAY);
      },
    };
    setTimeout(() => setConfirmModal(info), PROMPT_DELAY);
  };

  return { showPopupEnableChain, checkChainConnected };
}
