import { useContext } from 'react';
import { ModalGuardContext } from './ModalGuardContext';
import { SlidingModal, type SlidingModalProps } from './SlidingModal';

export interface ModalBaseProps extends SlidingModalProps {
  /** Out of sight while the app is locked or a request waits for the user. */
  isUseForceHidden?: boolean;
}

/** Hiding never changes what the caller wants: the modal comes back by itself. */
export function ModalBase({ isVisible, isUseForceHidden = true, ...modalProps }: ModalBaseProps) {
  const { isLocked, requestCount } = useContext(ModalGuardContext);
  const isHidden = isUseForceHidden && (isLocked || requestCount > 0);
  return <SlidingModal {...modalProps} isVisible={isVisible && !isHidden} />;
}
