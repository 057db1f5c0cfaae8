import { setUserReferralCode } from '@/core/store/slices/accountState';
import { dispatch } from '@/core/store/store';
import { getUserReferralCode } from './userService';

/** Stores the user's referral code. Without one nothing changes: Home asks again. */
export async function updateReferralCode(email: string): Promise<void> {
  const { success, data } = await getUserReferralCode({ email });
  const code = data?.referralCode;
  if (success && typeof code === 'string' && code) dispatch(setUserReferralCode(code));
}
