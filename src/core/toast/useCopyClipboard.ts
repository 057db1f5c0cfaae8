import { i18n } from '@/i18n/i18n';
import { copyText } from '@/platform/clipboard';
import { toast } from './toast';

export async function copyToClipboard(text: string): Promise<void> {
  await copyText(text);
  toast.hideAll();
  toast.show(i18n.common.copiedToClipboard);
}

/** Gives what a copy button does. */
export const useCopyClipboard = (text: string) => () => void copyToClipboard(text);
