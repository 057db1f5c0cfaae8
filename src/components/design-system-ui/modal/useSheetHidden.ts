import { useContext, useEffect, useState } from 'react';
import { deviceEvents } from '@/platform/device-events';
import { platformName } from '@/platform/platform-name';
import { FORCE_HIDDEN_EVENT } from './modalEvents';
import { ModalGuardContext } from './ModalGuardContext';

/** On iOS the lock and confirmation screens lie above the sheets by themselves. */
const mustGiveWay = platformName === 'android';

/**
 * Whether a sheet of the second generation is forced out of sight. Waiting requests and the lock screen's event write
 * the same flag, and the last one wins; the sheets of the request itself follow neither. The app lock counts by itself,
 * so that nothing lifts a sheet above it.
 */
export function useSheetHidden(isUseForceHidden: boolean): boolean {
  const { isLocked, requestCount } = useContext(ModalGuardContext);
  const hasRequests = requestCount > 0;
  const [isHidden, setIsHidden] = useState(hasRequests);

  const [lastCount, setLastCount] = useState(requestCount);
  if (lastCount !== requestCount) {
    setLastCount(requestCount);
    setIsHidden(hasRequests);
  }

  useEffect(() => deviceEvents.on(FORCE_HIDDEN_EVENT, (isHiding: boolean) => setIsHidden(isHiding)), []);

  return mustGiveWay && (isLocked || (isUseForceHidden && isHidden));
}
