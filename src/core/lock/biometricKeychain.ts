import { kvStore, trySet } from '@/core/kvStore';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { BiometryError, hasBiometry, keychain } from '@/platform/biometrics';

/** The master password, which a finger or a face can replace. */
const ITEM = 'ql-user';
const PROMPT = { title: 'Unlock app using biometric' };

/** Systems say it in their own language, and not always with an error code. */
const LOCK_OUT_PHRASES = ['Biometry is locked out', 'Quá nhiều lần thử', 'Too many attempts'];

const IS_VALID = 'isKeychainPasswordValid';

/** Whether the keychain's password opens the wallet. Undefined until the wallet has had one there. */
export const isKeychainPasswordValid = (): boolean | undefined => kvStore.getBoolean(IS_VALID);

/** For the keyring's answer to it: a change of the master password that broke off leaves a wrong one. */
export const markKeychainPassword = (isValid: boolean): void => trySet(IS_VALID, isValid);

let lastCall: Promise<unknown> = Promise.resolve();

/** One call after the other: a deletion that is still under way must not take the next password with it. */
function inTurn<Result>(call: () => Promise<Result>): Promise<Result> {
  const result = lastCall.then(call);
  lastCall = result.catch(() => undefined);
  return result;
}

export function alertFailedAttempts(error: unknown): void {
  const isLockedOut =
    (error instanceof BiometryError && error.reason === 'locked-out') ||
    // JSON keeps neither the name nor the message of an error.
    LOCK_OUT_PHRASES.some((phrase) => String(error).includes(phrase));
  if (isLockedOut) showAlert(i18n.buttonTitles.unlockWithBiometric, i18n.common.tooManyAttemps);
}

/** Returns whether the password is stored; never fails. */
export async function createKeychainPassword(password: string): Promise<boolean> {
  try {
    await inTurn(() => keychain.write(ITEM, password, PROMPT));
    markKeychainPassword(true);
    return true;
  } catch (error) {
    alertFailedAttempts(error);
    return false;
  }
}

/** Shows the system's prompt. Null when no password is stored; fails with a `BiometryError`. */
export async function getKeychainPassword(): Promise<string | null> {
  try {
    const password = await inTurn(() => keychain.read(ITEM, PROMPT));
    // Phones drop it when another finger or face is enrolled.
    if (!password && isKeychainPasswordValid()) markKeychainPassword(false);
    return password;
  } catch (error) {
    alertFailedAttempts(error);
    throw error;
  }
}

/** Returns whether the password is gone. */
export async function resetKeychainPassword(): Promise<boolean> {
  try {
    await inTurn(() => keychain.remove(ITEM));
    return true;
  } catch {
    return false;
  }
}

/** Whether a finger or face can replace the password; null when the device doesn't say. */
export async function getSupportedBiometryType(): Promise<boolean | null> {
  try {
    return await hasBiometry();
  } catch {
    return null;
  }
}
