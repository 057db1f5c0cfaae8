import { addLevers } from '../browserDevice';
import { clearSecret } from './clearSecret';

/** What the page itself has copied. */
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

/** Not all browsers know this permission. Those would ask the user. */
const isReadable = async (): Promise<boolean> =>
  (await navigator.permissions.query({ name: 'clipboard-read' as PermissionName })).state === 'granted';

/** Never asks the user, who has copied the secret long ago. */
const readSilently = async (): Promise<string> =>
  (await isReadable().catch(() => false)) ? navigator.clipboard.readText() : content;

/** Browsers have no way to mark a secret, but it is cleared after a while, too. */
export async function copyText(text: string, isSecret = false): Promise<void> {
  await write(text);
  if (isSecret) void clearSecret(text, { read: readSilently, write });
}

export const readText = (): Promise<string> => navigator.clipboard.readText().catch(() => content);
