import { u8aToBigInt } from '@polkadot/util';
import { accountBytes, blake2Concat, littleEndian, storageKey } from '../substrate/storageKeys';
import type { Amounts } from './holdings';

/** Where a Substrate chain keeps balances and in what form: both are the same on all chains. */

const accountKey = (address: string) => blake2Concat(accountBytes(address));

/** Of a chain's own currency. */
export const systemAccountKey = (address: string): string => storageKey('System', 'Account', accountKey(address));

/** Of a token with a number. Some chains write it in 4 bytes, others in 16: there is a balance under one key only. */
export function assetAccountKeys(assetId: string, address: string): string[] {
  const id = BigInt(assetId);
  return [4, 16]
    .filter((length) => id < 1n << BigInt(8 * length))
    .map((length) => storageKey('Assets', 'Account', blake2Concat(littleEndian(id, length)), accountKey(address)));
}

const AMOUNT = 16;
const amountAt = (bytes: Uint8Array, index: number) =>
  u8aToBigInt(bytes.subarray(index * AMOUNT, (index + 1) * AMOUNT), { isLe: true });

const NOTHING: Amounts = { free: 0n, locked: 0n };
const larger = (one: bigint, other: bigint) => (one > other ? one : other);

/** Marks an account for which frozen coins may be reserved ones at the same time. */
const NEW_LOGIC = 1n << 127n;

/** Counters come first, of a length that differs from chain to chain; the four amounts are the end of the record. */
export function readSystemAccount(value: Uint8Array | null): Amounts {
  if (!value || value.length < 4 * AMOUNT) return NOTHING;
  const data = value.subarray(-4 * AMOUNT);
  const [free, reserved, miscFrozen, last] = [0, 1, 2, 3].map((index) => amountAt(data, index)) as [
    bigint,
    bigint,
    bigint,
    bigint,
  ];
  const hasNewLogic = last >= NEW_LOGIC;
  const feeFrozen = hasNewLogic ? 0n : last;
  const frozen = hasNewLogic ? larger(miscFrozen - reserved, 0n) : larger(miscFrozen, feeFrozen);
  const usable = larger(free - frozen, 0n);
  return { free: usable, locked: free - usable + reserved, parts: { reserved, miscFrozen, feeFrozen } };
}

/** The amount, then whether it may be moved: 0 for yes. */
export function readAssetAccount(value: Uint8Array | null): Amounts {
  if (!value || value.length <= AMOUNT) return NOTHING;
  const amount = amountAt(value, 0);
  return value[AMOUNT] === 0 ? { free: amount, locked: 0n } : { free: 0n, locked: amount };
}

/** Of chains whose tokens share one module: free, reserved, frozen. */
export function readTokenAccount(value: Uint8Array | null): Amounts {
  if (!value || value.length < 3 * AMOUNT) return NOTHING;
  const [free, reserved, frozen] = [0, 1, 2].map((index) => amountAt(value, index)) as [bigint, bigint, bigint];
  const usable = larger(free - frozen, 0n);
  return { free: usable, locked: free - usable + reserved };
}
