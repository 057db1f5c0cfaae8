import { useContext } from 'react';
import { ModalGuardContext } from './ModalGuardContext';
import { SlidingModal, type SlidingModalProps } from './SlidingModal';

export interface ModalBaseProps extends SlidingModalProps {
  /** Out of sight while a request waits for the user. False for the sheets of the request itself. */
  isUseForceHidden?: boolean;
  /** For the lock screen's own sheet: every other one is out of sight while the app is locked. */
  isAboveLock?: boolean;
}

/** Hiding never changes what the caller wants: the modal comes back by itself. */
export function ModalBase({ isVisible, isUseForceHidden = true, isAboveLock = false, ...modalProps }: ModalBaseProps) {
  const { isLocked, requestCount } = useContext(ModalGuardContext);
  const isHidden = (isLocked && !isAboveLock) || (isUseForceHidden && requestCount > 0);
  return <SlidingModal {...modalProps} isVisible={isVisible && !isHidden} />;
}
