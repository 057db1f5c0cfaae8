/*
 * Shows a page in an iframe inside a dialog and remembers the latest dialog, so that
 * `closeInAppBrowser` can reach it. The promise settles on the dialog's `close` event, so closing
 * from code settles it too.
 */
import { addButton, openDialog } from '../dialog';
import type { InAppBrowserOptions } from './types';

let opened: HTMLDialogElement | undefined;

/** Settles when the user closes the page. */
export function openInAppBrowser(url: string, _options?: InAppBrowserOptions): Promise<'dismissed' | 'unavailable'> {
  const dialog = openDialog({ role: 'dialog', label: url, style: 'width: 90vw; height: 90vh; padding: 8px' });
  opened = dialog;
  addButton(dialog, 'Close');
  const page = document.createElement('iframe');
  page.src = url;
  page.style.cssText = 'display: block; width: 100%; height: calc(100% - 48px); border: 0; background: #fff';
  dialog.append(page);
  return new Promise((resolve) => dialog.addEventListener('close', () => resolve('dismissed')));
}

export async function closeInAppBrowser(): Promise<void> {
  // Does nothing before the first page; a dialog that is already closed fires no second event.
  opened?.close();
}
