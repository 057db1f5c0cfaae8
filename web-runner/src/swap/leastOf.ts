import { Decimal } from '@/base/numbers/decimal';

/** The least that may arrive of an offered amount, rounded up. */
export const leastOf = (received: bigint, slippage: number): bigint =>
  BigInt(new Decimal(received.toString()).times(new Decimal(1).minus(slippage)).toFixed(0, Decimal.ROUND_UP));
