/*
 * Turns an address into the form that a given chain uses and attaches the wallet's account behind
 * it. Empty text and the entry ALL return early with ready-made answers. Otherwise findOwner
 * supplies the account and prefixOf the prefix, and both go into the result beside the formatted
 * address.
 */
import { findSubstrateAccount } from '@/base/accounts/findSubstrateAccount';
import {
  accountAllRecoded,
  defaultRecoded,
  type Recoded as NetworkRecoded,
} from '@/base/accounts/recodeNetworkAddress';
import { isEthereumAddress, tryDecodeAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { GENERIC_PREFIX } from '@/base/constants';
import type { WalletAccount } from '@/base/records/accounts';
import { _getChainSubstrateAddressPrefix, _isChainEvmCompatible } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { findAccountByAddress } from './findAccountByAddress';

/** As for networks of the older form, with the chain that an account was made for. */
export interface Recoded extends NetworkRecoded {
  originGenesisHash?: string | null;
}

function findOwner(address: string, accounts: WalletAccount[]): WalletAccount | null {
  const account = findAccountByAddress(accounts, address);
  // The first lookup compares text in the generic form and so misses an account stored under
  // another prefix; the decoded key finds that one. Bitcoin addresses are matched by text alone.
  const key = account || isBitcoinAddress(address) ? null : tryDecodeAddress(address);
  return key ? findSubstrateAccount(accounts, key) : account;
}

function prefixOf(chain: ChainInfo | null | undefined): number {
  // No chain and a chain without a Substrate prefix both give -1 and so the generic prefix. 0 is a
  // real prefix and is kept.
  const prefix = chain ? _getChainSubstrateAddressPrefix(chain) : -1;
  return prefix === -1 ? GENERIC_PREFIX : prefix;
}

/** Runs while rows are drawn, so it never fails: a text that is no address comes back as it is, without an account. */
export function recodeAddress(
  address: string | null | undefined,
  accounts: WalletAccount[],
  chain?: ChainInfo | null,
): Recoded {
  if (!address) return defaultRecoded;
  if (isAccountAll(address)) return accountAllRecoded;
  const account = findOwner(address, accounts);
  const prefix = prefixOf(chain);
  // The chain counts as well as the address: on an EVM chain even a Substrate address is formatted
  // as an Ethereum one.
  const isEthereum = isEthereumAddress(address) || Boolean(chain && _isChainEvmCompatible(chain));
  return {
    account,
    formatted: isBitcoinAddress(address) ? address : reformatAddress(address, prefix, isEthereum),
    genesisHash: account?.genesisHash,
    originGenesisHash: account?.originGenesisHash,
    prefix,
    isEthereum,
  };
}
