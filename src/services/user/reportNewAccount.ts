import type { BitcoinAddressMap } from '@/core/messages/records/accounts';
import { setUserHalvernAddress } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { updateReferralCode } from './updateReferralCode';
import { updateUserAddresses, updateUserWithHalvernAddress } from './userService';

// The accounts exist already, and the outcome of a report changes nothing here: nobody waits for the service.

/** Makes a new account the user's Halvern account, here and at the user service. */
export function reportHalvernAccount(ss58Address: string): void {
  const email = store.getState().accountState.userEmail;
  // Before Home learns of the address, and asks for the code as well.
  if (email) void updateReferralCode(email, updateUserWithHalvernAddress({ email, ss58Address }));
  dispatch(setUserHalvernAddress(ss58Address));
}

function reportAddresses(addresses: { evmAddress: string } | { bitcoinAddress: string[] }): void {
  const { userEmail, userHalvernAddress } = store.getState().accountState;
  if (userEmail && userHalvernAddress) void updateUserAddresses(userHalvernAddress, addresses);
}

/** Tells the user service of a new account, if there is one on an EVM chain. */
export function reportEvmAccount(address: string | undefined): void {
  if (address) reportAddresses({ evmAddress: address.toLowerCase() });
}

/** Tells the user service of a new Bitcoin account. */
export function reportBitcoinAccount(addresses: BitcoinAddressMap | undefined): void {
  if (!addresses) return;
  const { btc_legacy = '', btc_segwit = '', btc_taproot = '' } = addresses;
  reportAddresses({ bitcoinAddress: [btc_legacy, btc_segwit, btc_taproot].filter(Boolean) });
}
