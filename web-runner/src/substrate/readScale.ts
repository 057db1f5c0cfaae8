import { u8aToBigInt } from '@polkadot/util';

/**
 * Reads a chain's value from its first byte on. For records whose form is known and the same everywhere: those of one
 * chain alone need its metadata.
 */
export function readScale(bytes: Uint8Array) {
  let place = 0;

  function take(length: number): Uint8Array {
    const end = place + length;
    if (end > bytes.length) throw new Error('The network has answered in an unknown form');
    const taken = bytes.subarray(place, end);
    place = end;
    return taken;
  }

  const number = (length: number): bigint => u8aToBigInt(take(length), { isLe: true });
  const count = (): number => Number(number(4));

  /** A number that takes as many bytes as it needs; the two lowest bits say how. */
  function compact(): bigint {
    const first = bytes[place] ?? 0;
    const form = first & 0b11;
    if (form < 3) return number(1 << form) >> 2n;
    take(1);
    return number((first >> 2) + 4);
  }

  return {
    take,
    number,
    count,
    compact,
    account: () => take(32),
    /** This many bytes have not been read. */
    left: () => bytes.length - place,
    list<Item>(readItem: () => Item): Item[] {
      return Array.from({ length: Number(compact()) }, readItem);
    },
  };
}
