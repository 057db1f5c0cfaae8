import { useEffect } from 'react';
import { FORCE_HIDDEN_EVENT } from '@/components/design-system-ui/modal/modalEvents';
import { store } from '@/core/store/store';
import { deviceEvents } from '@/platform/device-events';
import { platformName } from '@/platform/platform-name';

const setSheetsHidden = (isHidden: boolean) => deviceEvents.emit(FORCE_HIDDEN_EVENT, isHidden);

/** Android would draw the sheets above the lock screen. Afterwards what waits for the user comes before them. */
export function useSheetsHidden(): void {
  useEffect(() => {
    if (platformName !== 'android') return undefined;
    setSheetsHidden(true);
    return () => {
      const { settings, requestState } = store.getState();
      setSheetsHidden(settings.isDeepLinkConnect || requestState.numberOfConfirmations > 0);
    };
  }, []);
}
