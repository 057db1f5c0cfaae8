import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { API_BASE_URL, CLIENT_ID, CLIENT_SECRET } from '@/base/settings';
import { readAddress } from '../keyring/addresses';

const TIME_LIMIT = 15_000;
const headers = {
  'Content-Type': 'application/json',
  'x-client-id': CLIENT_ID,
  'x-client-secret': CLIENT_SECRET,
};

/** Whether the Halvern network's user service knows somebody with this address. Without an answer nobody is verified. */
export async function isVerifiedUser(text: unknown): Promise<boolean> {
  const address = typeof text === 'string' ? readAddress(text) : null;
  if (!address) return false;
  try {
    const answer = await fetchWithin(TIME_LIMIT, `${API_BASE_URL}/user/${address}`, { headers });
    const reply: unknown = answer.ok && JSON.parse(answer.text);
    return isRecord(reply) && reply['success'] === true;
  } catch {
    return false;
  }
}
