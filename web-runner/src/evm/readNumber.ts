/** A number of a node's answer. Chains know none of more than 256 bits: writing an endless one down would block the engine. */
export function readNumber(answer: unknown): bigint {
  if (typeof answer !== 'string' || !/^0x[\da-f]{1,64}$/i.test(answer))
    throw new Error('The network gave no sound number');
  return BigInt(answer);
}
