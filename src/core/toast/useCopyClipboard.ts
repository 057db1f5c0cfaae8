import { i18n } from '@/i18n/i18n';
import { copyText } from '@/platform/clipboard';
import { toast } from './toast';

export async function copyToClipboard(text: string, isSecret = false): Promise<void> {
  await copyText(text, isSecret);
  toast.hideAll();
  toast.show(i18n.common.copiedToClipboard);
}

/** Gives what a copy button does. */
export const useCopyClipboard = (text: string) => () => void copyToClipboard(text);

/** The same for a phrase or a key. */
export const useCopySecret = (secret: string) => () => void copyToClipboard(secret, true);
