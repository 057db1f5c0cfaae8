import { kvStore } from '@/core/kvStore';
import { transformUniversalToNative } from '@/core/links/deeplinks';
import { STORED_LINK_KEY } from '@/core/links/followLink';
import { resetToHome } from '@/core/navigation/useGoHome';
import { openLink } from '@/platform/links';

/**
 * Back to the screen that asked for the account, and on to the link that had to wait for it; otherwise to Home.
 *
 * @param goBack of the screen itself: the lock may lie above it by now
 */
export async function leaveCreation(isBack: boolean, goBack: () => void): Promise<void> {
  if (!isBack) {
    resetToHome();
    return;
  }
  goBack();
  const link = kvStore.getString(STORED_LINK_KEY);
  // In the app's own scheme: an https address would end in the system's browser.
  if (link && (await openLink(transformUniversalToNative(link)))) kvStore.set(STORED_LINK_KEY, '');
}
