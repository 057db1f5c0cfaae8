import type { ApiPromise } from '@polkadot/api';

const KEY_LENGTH = 32;

/** The account of a nomination pool; it follows from the pool's id. */
export function parsePoolStashAddress(
  { registry }: Pick<ApiPromise, 'registry'>,
  index: number,
  poolId: number,
  palletId: Uint8Array,
): string {
  const id = new Uint8Array(4);
  new DataView(id.buffer).setUint32(0, poolId, true);
  const bytes = [...new TextEncoder().encode('modl'), ...palletId, index, ...id];
  const key = Uint8Array.from({ length: KEY_LENGTH }, (_, place) => bytes[place] ?? 0);
  return registry.createType('AccountId32', key).toString();
}
