/** A system dialog of the browser build: above the whole app, out of its reach. */
export function openDialog({ role, label, style }: { role: string; label: string; style: string }): HTMLDialogElement {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('role', role);
  dialog.setAttribute('aria-label', label);
  dialog.style.cssText = `font: 16px sans-serif; color: #fff; background: #262626; border: 0; border-radius: 12px; ${style}`;
  // The app's own listeners must not take a key or a press meant for the system.
  for (const event of ['keydown', 'pointerdown', 'click']) {
    dialog.addEventListener(event, (happened) => happened.stopPropagation());
  }
  dialog.addEventListener('close', () => dialog.remove());
  document.body.append(dialog);
  dialog.showModal();
  return dialog;
}

export function addButton(dialog: HTMLDialogElement, text: string, onPress?: () => void): void {
  const button = document.createElement('button');
  button.textContent = text;
  button.style.cssText = 'font: inherit; color: #6da3ff; background: none; border: 0; padding: 12px; cursor: pointer';
  button.addEventListener('click', () => {
    dialog.close();
    onPress?.();
  });
  dialog.append(button);
}
