import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { getEnableChainQuestion } from '@/core/chains/getEnableChainQuestion';
import { useChainChecker } from '@/core/chains/useChainChecker';
import { AppModalContext } from '@/core/confirm-modal/AppModalContext';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { AltInputChain } from './getAltInputChainInfo';

/** In ms. */
const QUESTION_DELAY = 300;
const CHECK_DELAY = 500;
const LONGEST_WAIT = 3000;

/** Switches on the networks that a pool needs, and goes on once they are on. */
export function useHandleChainConnection(
  chain: string,
  networkName: string,
  onConnected: () => void,
  alternative?: AltInputChain,
) {
  const { checkChainConnected, turnOnChain } = useChainChecker(false);
  const { setConfirmModal, hideConfirmModal } = useContext(AppModalContext);
  const [isLoading, setLoading] = useState(false);
  const isConnected = [chain, alternative?.chain].every((slug) => !slug || checkChainConnected(slug));

  const goOn = useEffectEvent(() => {
    setLoading(false);
    onConnected();
  });
  const giveUp = useEffectEvent(() => {
    setLoading(false);
    if (alternative?.chain) {
      showAlert(
        'Connection lost',
        `${networkName} network or ${alternative.name} network has lost connection. Re-enable the network and try again`,
        [{ text: i18n.buttonTitles.iUnderStand, style: 'destructive' }],
      );
    } else {
      showAlert('Error', 'Failed to get data. Please try again later', [
        { text: i18n.common.continue, style: 'destructive' },
      ]);
    }
  });
  useEffect(() => {
    if (!isLoading || !chain) return undefined;
    const timer = isConnected ? setTimeout(() => goOn(), CHECK_DELAY) : setTimeout(() => giveUp(), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isLoading, chain, isConnected]);

  const onConnectChain = (slug: string, alternativeSlug = ''): void => {
    const enable = () => {
      turnOnChain(slug);
      if (alternativeSlug) turnOnChain(alternativeSlug);
      setLoading(true);
      setTimeout(hideConfirmModal);
    };
    const question = {
      ...getEnableChainQuestion(slug),
      onCancelModal: hideConfirmModal,
      onCompleteModal: enable,
    };
    setTimeout(() => setConfirmModal(question), QUESTION_DELAY);
  };

  return { checkChainConnected, turnOnChain, onConnectChain, isLoading, setLoading };
}
