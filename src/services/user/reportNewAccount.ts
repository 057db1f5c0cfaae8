import type { BitcoinAddressMap } from '@/core/messages/records/accounts';
import { setUserHalvernAddress } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { updateReferralCode } from './updateReferralCode';
import { type AddressReport, sendReport } from './userReports';

// The accounts exist already, and the outcome of a report changes nothing here: nobody waits for the service.

/** Makes an account the user's Halvern account, here and at the user service. */
export function reportHalvernAccount(halvernAddress: string): void {
  const email = store.getState().accountState.userEmail;
  // Before Home learns of the address, and asks for the code as well.
  if (email) void updateReferralCode(email, sendReport({ kind: 'halvern', email, halvernAddress }));
  dispatch(setUserHalvernAddress(halvernAddress));
}

function reportAddresses(kind: AddressReport['kind'], addresses: string[]): void {
  const { userEmail: email, userHalvernAddress: halvernAddress } = store.getState().accountState;
  if (email && halvernAddress) void sendReport({ kind, email, halvernAddress, addresses });
}

/** Reports a new account to the user service, if there is one on an EVM chain. */
export function reportEvmAccount(address: string | undefined): void {
  if (address) reportAddresses('evm', [address.toLowerCase()]);
}

/** Reports a new Bitcoin account to the user service. */
export function reportBitcoinAccount(addresses: BitcoinAddressMap | undefined): void {
  if (!addresses) return;
  const { btc_legacy = '', btc_segwit = '', btc_taproot = '' } = addresses;
  reportAddresses('bitcoin', [btc_legacy, btc_segwit, btc_taproot].filter(Boolean));
}
