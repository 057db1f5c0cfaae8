import { fetchWithin } from '@/base/fetchWithin';
import { API_BASE_URL, CLIENT_ID, CLIENT_SECRET } from '@/base/settings';

/** What came of a request. The operations below never reject: a dead network is a result, too. */
export interface UserServiceResult {
  success: boolean;
  /** For the user. */
  message?: string;
  /** Only when the service answered with a success status. */
  data?: { referralCode?: unknown } | null;
}

/** What the service answers, if it does as agreed. */
type Reply = { [Field in keyof UserServiceResult]?: unknown } & Pick<UserServiceResult, 'data'>;

interface Operation {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: object;
  /** Shown when the service refuses without a reason. */
  failure: string;
  /** Makes the result of an answer with a success status. */
  read?: (reply: Reply) => UserServiceResult;
}

/** In ms: screens wait for some of the answers. */
const TIME_LIMIT = 15_000;
const NETWORK_ERROR: UserServiceResult = { success: false, message: 'Network error. Please try again later.' };

const headers = {
  'Content-Type': 'application/json',
  'x-client-id': CLIENT_ID,
  'x-client-secret': CLIENT_SECRET,
};

const withoutMessage = ({ success, data }: Reply): UserServiceResult => ({ success: success === true, data });

const asReported = (reply: Reply): UserServiceResult => ({
  ...withoutMessage(reply),
  message: typeof reply.message === 'string' ? reply.message : undefined,
});

async function send({ method, path, body, failure, read = asReported }: Operation): Promise<UserServiceResult> {
  try {
    const init = { method, headers, body: body && JSON.stringify(body) };
    const { ok, text } = await fetchWithin(TIME_LIMIT, `${API_BASE_URL}${path}`, init);
    const reply = JSON.parse(text) as Reply;
    return ok ? read(reply) : { success: false, message: asReported(reply).message || failure };
  } catch {
    return NETWORK_ERROR;
  }
}

/** The text stays as it is, except for what would lead to another path. */
const segment = (text: string) => text.replace(/[/?#%\\]/g, encodeURIComponent);

export const loginUser = (body: { email: string; password: string }) =>
  send({ method: 'POST', path: '/login', body, failure: 'Incorrect email or password' });

/** Any success status counts, whatever the answer says. */
export const completePasswordReset = (body: { email: string }) =>
  send({
    method: 'PUT',
    path: '/reset-password/done',
    body,
    failure: 'Failed to complete password setup',
    read: (reply) => ({ ...asReported(reply), success: true }),
  });

export const updateUserWithHalvernAddress = (body: { email: string; ss58Address: string }) =>
  send({ method: 'POST', path: '/user', body, failure: 'Failed to update user information' });

export const verifyUser = (body: { email: string; type: string }) =>
  send({ method: 'PUT', path: '/user/verify', body, failure: 'Failed to update verification status' });

export const requestPasswordReset = (body: { email: string }) =>
  send({ method: 'POST', path: '/reset-password/request', body, failure: 'Failed to request password reset' });

export const updateUserAddresses = (halvernAddress: string, body: object) =>
  send({ method: 'PUT', path: `/user/${segment(halvernAddress)}`, body, failure: 'Failed to update user addresses' });

export const deleteUserAddresses = (halvernAddress: string, body: object) =>
  send({
    method: 'DELETE',
    path: `/user/${segment(halvernAddress)}/address`,
    body,
    failure: 'Failed to delete user addresses',
  });

export const getUserByEmail = (email: string) =>
  send({
    method: 'GET',
    path: `/user/email/${segment(email)}`,
    failure: 'Failed to get user by email',
    read: withoutMessage,
  });

export const getUserBySS58Address = (address: string) =>
  send({
    method: 'GET',
    path: `/user/${segment(address)}`,
    failure: 'Failed to get user by SS58 address',
    read: withoutMessage,
  });

export const getUserReferralCode = (body: { email: string }) =>
  send({ method: 'POST', path: '/user/referral-code', body, failure: 'Failed to get referral code' });
