import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** In ms: long enough to paste it. */
const SECRET_LIFE = 120_000;

/** A secret stays out of previews, of what keyboards learn, and of the user's other devices. */
export async function copyText(text: string, isSecret = false): Promise<void> {
  const secrecy = {
    android: { isSensitive: true },
    ios: { localOnly: true, expiresAt: new Date(Date.now() + SECRET_LIFE) },
  };
  await setStringAsync(text, isSecret ? secrecy : {});
}

export const readText = (): Promise<string> => getStringAsync();
