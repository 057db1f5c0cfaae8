import { addButton, openDialog } from '../dialog';
import type { AlertButton } from './types';

export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const dialog = openDialog({ role: 'alertdialog', label: title, style: 'width: 280px; padding: 20px' });
  const heading = document.createElement('strong');
  heading.textContent = title;
  const text = document.createElement('p');
  text.textContent = message ?? '';
  dialog.append(heading, text);
  for (const button of buttons) addButton(dialog, button.text, button.onPress);
}
