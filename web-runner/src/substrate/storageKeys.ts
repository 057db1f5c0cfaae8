import { hexToU8a, u8aConcat, u8aToHex } from '@polkadot/util';
import { blake2AsU8a, decodeAddress, xxhashAsU8a } from '@polkadot/util-crypto';
import { isEvmForm } from '../keyring/addresses';

/**
 * Where Substrate chains keep things. It follows from the names alone, so that much can be read without a chain's
 * metadata, which take seconds to load on a phone.
 */

export const prefixOf = (pallet: string, item: string): Uint8Array =>
  u8aConcat(xxhashAsU8a(pallet, 128), xxhashAsU8a(item, 128));

/** The two ways in which maps hash their keys and keep them readable. */
export const blake2Concat = (bytes: Uint8Array): Uint8Array => u8aConcat(blake2AsU8a(bytes, 128), bytes);
export const twoxConcat = (bytes: Uint8Array): Uint8Array => u8aConcat(xxhashAsU8a(bytes, 64), bytes);

export const accountBytes = (address: string): Uint8Array =>
  isEvmForm(address) ? hexToU8a(address) : decodeAddress(address);

/** A number's bytes, the lowest first. */
export const littleEndian = (value: bigint, length: number): Uint8Array =>
  Uint8Array.from({ length }, (_, index) => Number((value >> BigInt(8 * index)) & 0xffn));

export const storageKey = (pallet: string, item: string, ...hashedKeys: Uint8Array[]): string =>
  u8aToHex(u8aConcat(prefixOf(pallet, item), ...hashedKeys));
