import { nextReturn, untilActive } from '../app-state/nextReturn';

/** In ms: long enough to paste it. */
export const SECRET_LIFE = 120_000;
/** In ms: a window that has just come back may not read the clipboard yet. */
const FOCUS_DELAY = 1000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

interface Clipboard {
  read: () => Promise<string>;
  write: (text: string) => Promise<unknown>;
}

let latest: symbol | undefined;

/**
 * Empties the clipboard after the secret's time, unless something else has been copied by then. While the app is not in
 * front Android shows it an empty clipboard, which proves nothing: it looks again after each return.
 */
export async function clearSecret(secret: string, { read, write }: Clipboard): Promise<void> {
  const copied = Symbol('copied');
  latest = copied;
  await wait(SECRET_LIFE);
  let content = '';
  while (content === '') {
    await untilActive();
    await wait(FOCUS_DELAY);
    content = await read().catch(() => '');
    if (latest !== copied) return; // copied once more, it has its whole time again
    if (content === '') await nextReturn();
  }
  if (content === secret) await write('');
}
