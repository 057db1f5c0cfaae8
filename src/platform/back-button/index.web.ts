const handlers: { handler: () => boolean }[] = [];

const isInDialog = (target: EventTarget | null) => !!(target as Partial<Element> | null)?.closest?.('dialog');

// Text fields keep their keys to themselves, so this listens on the way down. Dialogs are the system's.
document.addEventListener(
  'keydown',
  ({ key, target }) => {
    if (key === 'Escape' && !isInDialog(target)) handlers.findLast(({ handler }) => handler());
  },
  { capture: true },
);

/** The Escape key. Handlers are asked from the newest to the oldest, until one answers true. */
export function onBackButton(handler: () => boolean): () => void {
  const entry = { handler };
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** A browser tab can't be left by its page. */
export function exitApp(): void {}
