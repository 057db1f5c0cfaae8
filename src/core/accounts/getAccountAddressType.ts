/*
 * Sorts an address into one of four kinds through a row of checks in which the first match
 * decides. Empty text and text that no check accepts end as unknown.
 */
import { isAddress, isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import type { ValueOf } from '@/base/ValueOf';

export const AccountAddressType = {
  ETHEREUM: 'ethereum',
  SUBSTRATE: 'substrate',
  ALL: 'all',
  UNKNOWN: 'unknown',
} as const;
export type AccountAddressType = ValueOf<typeof AccountAddressType>;

/** Bitcoin addresses are of unknown type. */
export function getAccountAddressType(address: string | null | undefined): AccountAddressType {
  if (!address || isBitcoinAddress(address)) return AccountAddressType.UNKNOWN;
  if (isAccountAll(address)) return AccountAddressType.ALL;
  if (isEthereumAddress(address)) return AccountAddressType.ETHEREUM;
  // Reached only after the Bitcoin, ALL and Ethereum checks, so what still passes counts as
  // Substrate.
  return isAddress(address) ? AccountAddressType.SUBSTRATE : AccountAddressType.UNKNOWN;
}
