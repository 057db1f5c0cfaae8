import { addLevers } from '../browserDevice';
import { clearSecret } from './clearSecret';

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

async function write(text: string): Promise<void> {
  content = text;
  await navigator.clipboard.writeText(text).catch(() => undefined);
}

/** Browsers have no way to mark a secret, but it is cleared after a while, too. */
export async function copyText(text: string, isSecret = false): Promise<void> {
  await write(text);
  if (isSecret) void clearSecret(text, { read: async () => content, write });
}

export const readText = (): Promise<string> => navigator.clipboard.readText().catch(() => content);
