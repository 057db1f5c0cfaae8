import { useContext, useEffect, useState } from 'react';
import { deviceEvents } from '@/platform/device-events';
import { FORCE_HIDDEN_EVENT } from './modalEvents';
import { ModalGuardContext } from './ModalGuardContext';

/**
 * Whether a sheet of the second generation is forced out of sight. Waiting requests and the lock screen's event write
 * the same flag, and the last one wins; the app lock counts by itself, so that no request lifts a sheet above it.
 */
export function useSheetHidden(isUseForceHidden: boolean): boolean {
  const { isLocked, requestCount } = useContext(ModalGuardContext);
  const hasRequests = isUseForceHidden && requestCount > 0;
  const [isHidden, setIsHidden] = useState(hasRequests);

  const [lastCause, setLastCause] = useState({ isUseForceHidden, requestCount });
  if (lastCause.isUseForceHidden !== isUseForceHidden || lastCause.requestCount !== requestCount) {
    setLastCause({ isUseForceHidden, requestCount });
    setIsHidden(hasRequests);
  }

  useEffect(() => deviceEvents.on(FORCE_HIDDEN_EVENT, (isHiding: boolean) => setIsHidden(isHiding)), []);

  return isHidden || (isUseForceHidden && isLocked);
}
