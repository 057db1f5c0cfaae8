import { kvStore } from '@/core/kvStore';
import { setBuildNumber } from '@/core/store/slices/appVersion';
import { dispatch, store } from '@/core/store/store';

const ACKNOWLEDGED = 'isKeychainEnabled';
const LAST_BUILD_WITH_PIN_CODE = 211;

/** Users of earlier builds learn once that the master password has replaced their PIN code. */
export function isPinCodeNoticeDue(): boolean {
  const { buildNumber } = store.getState().appVersion;
  return !kvStore.getBoolean(ACKNOWLEDGED) && buildNumber > 1 && buildNumber <= LAST_BUILD_WITH_PIN_CODE;
}

export function acknowledgePinCodeNotice(): void {
  dispatch(setBuildNumber(1));
  kvStore.set(ACKNOWLEDGED, true);
}
