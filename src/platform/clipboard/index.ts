import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { platformName } from '../platform-name';
import { clearSecret, SECRET_LIFE } from './clearSecret';

export const readText = (): Promise<string> => getStringAsync();

/** A secret stays out of previews, of what keyboards learn, and of the user's other devices, and goes after its time. */
export async function copyText(text: string, isSecret = false): Promise<void> {
  const secrecy = {
    android: { isSensitive: true },
    ios: { localOnly: true, expiresAt: new Date(Date.now() + SECRET_LIFE) },
  };
  await setStringAsync(text, isSecret ? secrecy : {});
  if (isSecret && platformName === 'android')
    clearSecret(text, { read: readText, write: setStringAsync }).catch(() => undefined);
}
