/*
 * Resolves an address to its account and to the text a network shows for it. The exact text is
 * looked up first; only a text that is neither an EVM nor a Bitcoin address is also looked up by
 * public key and rewritten with the network's prefix.
 */
import { decodeAddress, isEthereumAddress } from '@/base/addresses/codec';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { ALL_ACCOUNT_KEY, EVM_ACCOUNT_TYPE, GENERIC_PREFIX } from '@/base/constants';
import type { NetworkRecord } from '@/base/networks/NetworkRecord';
import type { WalletAccount } from '@/base/records/accounts';
import { findAccountByExactAddress } from './findAccountByExactAddress';
import { findSubstrateAccount } from './findSubstrateAccount';

/** An address as a chain writes it, with the account it belongs to. */
export interface Recoded {
  account: WalletAccount | null;
  formatted: string | null;
  /**
   * Comes from the account, not the network, so it is undefined when no account was found.
   */
  genesisHash?: string | null;
  prefix: number;
  isEthereum: boolean;
}

export const defaultRecoded: Recoded = { account: null, formatted: null, prefix: GENERIC_PREFIX, isEthereum: false };
export const accountAllRecoded: Recoded = {
  account: { address: ALL_ACCOUNT_KEY },
  formatted: ALL_ACCOUNT_KEY,
  prefix: GENERIC_PREFIX,
  isEthereum: false,
};

/** For networks of the older form; fails for a text that is no address. For a chain see `@/core/accounts`. */
export function recodeNetworkAddress(
  address: string,
  accounts: WalletAccount[],
  network?: NetworkRecord | null,
  type?: string,
): Recoded {
  const isEvmAddress = isEthereumAddress(address);
  const isEthereum = type === EVM_ACCOUNT_TYPE || Boolean(network?.isEthereum) || isEvmAddress;
  // `??` keeps prefix 0, which is a valid one; only an absent format falls back to the generic
  // prefix.
  const prefix = network?.ss58Format ?? GENERIC_PREFIX;
  let account = findAccountByExactAddress(accounts, address);
  let formatted = address;

  if (!isEvmAddress && !isBitcoinAddress(address)) {
    // Decoding runs only if the exact lookup found nothing, so an unreadable text throws here
    // unless an account has exactly that text.
    account ??= findSubstrateAccount(accounts, decodeAddress(address));
    formatted = reformatAddress(address, prefix, isEthereum);
  }
  return { account, formatted, genesisHash: account?.genesisHash, prefix, isEthereum };
}
