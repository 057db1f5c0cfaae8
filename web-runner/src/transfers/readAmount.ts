import { Problem } from '../transactions/problems';

/** A positive whole number. */
export function readAmount(text: string): bigint {
  if (!/^\d+$/.test(text)) throw new Problem('Amount is invalid');
  const amount = BigInt(text);
  if (amount === 0n) throw new Problem('Amount must be greater than 0');
  return amount;
}
