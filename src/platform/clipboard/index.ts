import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { platformName } from '../platform-name';
import { clearSecret, SECRET_LIFE } from './clearSecret';

export const readText = (): Promise<string> => getStringAsync();

/** Keeps a secret out of previews, keyboard suggestions and other devices, and clears it after a while. */
export async function copyText(text: string, isSecret = false): Promise<void> {
  const secrecy = {
    android: { isSensitive: true },
    ios: { localOnly: true, expiresAt: new Date(Date.now() + SECRET_LIFE) },
  };
  await setStringAsync(text, isSecret ? secrecy : {});
  if (isSecret && platformName === 'android')
    clearSecret(text, { read: readText, write: setStringAsync }).catch(() => undefined);
}
