/*
 * Finds an account by its decoded key, so one stored under another SS58 prefix still matches.
 */
import { tryDecodeAddress } from '@/base/addresses/codec';
import type { WalletAccount } from '@/base/records/accounts';

const isSameKey = (first: Uint8Array, second: Uint8Array) =>
  first.length === second.length && first.every((byte, index) => byte === second[index]);

/** The first Substrate account with this public key. */
export const findSubstrateAccount = (accounts: WalletAccount[], publicKey: Uint8Array): WalletAccount | null =>
  accounts.find(({ address }) => {
    // EVM addresses and hexadecimal keys would decode too, hence the "0x" check; undecodable texts
    // give null and never match.
    const key = address.startsWith('0x') ? null : tryDecodeAddress(address);
    return key !== null && isSameKey(key, publicKey);
  }) ?? null;
