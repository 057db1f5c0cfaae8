import { kvStore, trySet } from '@/core/kvStore';
import { requestReview } from '@/platform/store-review';

const ASKED_KEY = 'isShowRateAppNoti';

/** Once in the life of an installation. */
export async function askForReview(): Promise<void> {
  if (kvStore.getBoolean(ASKED_KEY)) return;
  // After a failure the user was not asked, and can be another time.
  if (await requestReview().catch(() => false)) trySet(ASKED_KEY, true);
}
