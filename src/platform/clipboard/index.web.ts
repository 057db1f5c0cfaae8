import { addLevers } from '../browserDevice';

// What the page itself has copied: all that a browser gives without the user's permission to read more.
let content = '';

addLevers({
  get clipboard() {
    return content;
  },
  set clipboard(text) {
    content = text;
  },
});

/** Browsers have no way to mark a secret. */
export async function copyText(text: string, _isSecret = false): Promise<void> {
  content = text;
  await navigator.clipboard.writeText(text).catch(() => undefined);
}

export const readText = (): Promise<string> => navigator.clipboard.readText().catch(() => content);
