import { BACKUP_GUIDE_URL } from '@/base/settings';
import { kvStore } from '@/core/kvStore';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { platformName } from '@/platform/platform-name';
import { wasSetUp } from './backup';

const NEXT_TIME_KEY = 'unstable-next-notify-time';
const ONE_DAY = 86_400_000;
const NEVER = 999_999_999_999_999;

/** On iOS a web view that lost its storage may lose it again: the user is advised to keep the seed phrase safe. */
export function notifyUnstable(): void {
  const isPostponed = (kvStore.getNumber(NEXT_TIME_KEY) ?? 0) > Date.now();
  if (platformName === 'android' || !wasSetUp() || isPostponed) return;

  setTimeout(async () => {
    // Loaded only now: this folder is part of the app's start, which the texts would slow down.
    const texts = (await import('@/i18n/i18n')).i18n.notifyUnstable;
    showAlert(texts.title, texts.message, [
      { text: texts.buttonRead, onPress: () => void openLink(BACKUP_GUIDE_URL) },
      { text: texts.buttonCancel, onPress: () => kvStore.set(NEXT_TIME_KEY, Date.now() + ONE_DAY) },
      { text: texts.buttonReject, style: 'destructive', onPress: () => kvStore.set(NEXT_TIME_KEY, NEVER) },
    ]);
  }, 9000);
}
