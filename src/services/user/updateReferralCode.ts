import { setUserReferralCode } from '@/core/store/slices/accountState';
import { dispatch } from '@/core/store/store';
import { getUserReferralCode } from './userService';

const running = new Map<string, Promise<void>>();

async function fetchCode(email: string, registration: Promise<unknown> | undefined): Promise<void> {
  await registration;
  const { success, data } = await getUserReferralCode({ email });
  const code = data?.referralCode;
  if (success && typeof code === 'string' && code) dispatch(setUserReferralCode(code));
}

/**
 * Stores the user's referral code. Without one nothing changes: Home asks again, but never twice at the same time.
 *
 * @param registration is waited for: without an account the user has no code
 */
export function updateReferralCode(email: string, registration?: Promise<unknown>): Promise<void> {
  const update = running.get(email) ?? fetchCode(email, registration).finally(() => running.delete(email));
  running.set(email, update);
  return update;
}
