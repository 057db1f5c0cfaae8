import type { ApiPromise } from '@polkadot/api';

const KEY_LENGTH = 32;

/** The public key of a nomination pool's account; nobody has the secret one. It follows from the pool's id. */
export function getPoolStashKey(index: number, poolId: number, palletId: Uint8Array): Uint8Array {
  const id = new Uint8Array(4);
  new DataView(id.buffer).setUint32(0, poolId, true);
  const bytes = [...new TextEncoder().encode('modl'), ...palletId, index, ...id];
  return Uint8Array.from({ length: KEY_LENGTH }, (_, place) => bytes[place] ?? 0);
}

export const parsePoolStashAddress = (
  { registry }: Pick<ApiPromise, 'registry'>,
  index: number,
  poolId: number,
  palletId: Uint8Array,
): string => registry.createType('AccountId32', getPoolStashKey(index, poolId, palletId)).toString();
