const handlers: { handler: () => boolean }[] = [];

document.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  handlers.findLast(({ handler }) => handler());
});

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
