import { countDecimals, Decimal } from '@/base/numbers/decimal';

type Token = { decimals: number | null } | undefined;

/** Decimal places to move by before the division, which keeps only a limited number of them. */
const SPARE = 40;

/** Whole target tokens for one whole source token. The amounts are in smallest units. */
export function calculateSwapRate(fromAmount: string, toAmount: string, fromAsset: Token, toAsset: Token): number {
  const shift = countDecimals(fromAsset?.decimals) - countDecimals(toAsset?.decimals);
  const quotient = new Decimal(toAmount).shiftedBy(SPARE).div(fromAmount);
  return quotient.shiftedBy(shift - SPARE).toNumber();
}
