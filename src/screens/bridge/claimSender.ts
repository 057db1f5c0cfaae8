import { isEthereumAddress } from '@/base/addresses/codec';
import { store } from '@/core/store/store';
import { updateUserAddresses } from '@/services/user/userService';

/**
 * A deposit names no recipient: the user service tells the bridge whose it is. The report of an account when it was made
 * may have been lost, and accounts that came from a file or a code were never reported. Throws what the user has to read.
 */
export async function claimSender(address: string): Promise<void> {
  const { userEmail, userHalvernAddress } = store.getState().accountState;
  if (!userEmail || !userHalvernAddress) throw new Error('Sign in to your Orvantic account first');
  if (!isEthereumAddress(address)) return;
  const { success, message } = await updateUserAddresses(userHalvernAddress, { evmAddress: address.toLowerCase() });
  if (!success) throw new Error(message || 'Failed to update user addresses');
}
