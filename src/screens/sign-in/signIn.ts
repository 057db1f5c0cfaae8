/*
 * Sends the credentials, stores the email on success and then calls back; undefined means that it
 * worked.
 */
import { setUserEmail } from '@/core/store/slices/accountState';
import { dispatch } from '@/core/store/store';
import { loginUser } from '@/services/user/userService';

/** Returns what went wrong, as a text for the user. */
export async function signIn(
  credentials: { email: string; password: string },
  onSuccess: () => void,
): Promise<string | undefined> {
  try {
    const { success, message } = await loginUser(credentials);
    // "||" also replaces an empty message.
    if (!success) return message || 'Incorrect email or password';
    dispatch(setUserEmail(credentials.email));
    // Inside the try, so an error thrown by the callback also becomes the general text.
    onSuccess();
    return undefined;
  } catch {
    return 'Something went wrong. Please try again.';
  }
}
