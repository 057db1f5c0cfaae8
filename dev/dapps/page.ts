const colors = 'color-scheme: light; font: 16px sans-serif; margin: 24px; color: #222; background: #f4e9c8';

const add = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text: string): HTMLElementTagNameMap[Tag] => {
  const element = document.createElement(tag);
  element.textContent = text;
  document.body.append(element);
  return element;
};

const readable = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** Fills the page, and returns the line that shows its state. */
export function openPage(name: string, text: string): (state: string) => void {
  document.body.setAttribute('style', colors);
  document.title = name;
  add('h1', name);
  add('p', text);
  const state = add('p', '');
  state.id = 'state';
  return (next) => void (state.textContent = next);
}

/** A button, and below it the result of its last press. */
export function addButton(label: string, action: () => Promise<unknown>): void {
  const button = add('button', label);
  button.setAttribute('style', 'display: block; margin-top: 16px; padding: 12px; font: inherit');
  const answer = add('output', '');
  answer.setAttribute('style', 'display: block; overflow-wrap: anywhere');
  answer.setAttribute('aria-label', label);
  button.onclick = () => {
    answer.textContent = '…';
    action().then(
      (value) => (answer.textContent = readable(value)),
      (error: Error & { shortMessage?: string }) =>
        // Libraries wrap the wallet's own message.
        (answer.textContent = `${(error.cause as Error | undefined)?.name ?? error.name}: ${error.shortMessage ?? error.message}`),
    );
  };
}
