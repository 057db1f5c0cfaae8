import { kvStore } from '@/core/kvStore';
import { transformUniversalToNative } from '@/core/links/deeplinks';
import { STORED_LINK_KEY } from '@/core/links/followLink';
import { resetToHome } from '@/core/navigation/useGoHome';
import { waitForState } from '@/core/store/waitForState';
import { openLink } from '@/platform/links';

/**
 * Back to the screen that asked for the account, otherwise to Home, and on to the link that had to wait for it.
 *
 * @param goBack of the screen itself: the lock may lie above it by now
 */
export async function leaveCreation(isBack: boolean, goBack: () => void): Promise<void> {
  if (isBack) goBack();
  else resetToHome();
  const link = kvStore.getString(STORED_LINK_KEY);
  if (!link) return;
  // Links to forms lead nowhere while the wallet is empty.
  await waitForState(({ accountState }) => !accountState.isNoAccount);
  // In the app's own scheme: an https address would end in the system's browser.
  if (await openLink(transformUniversalToNative(link))) kvStore.set(STORED_LINK_KEY, '');
}
