import { YieldCompoundingPeriod } from '@/base/enums/earning';

const YEAR = YieldCompoundingPeriod.YEARLY;

/**
 * An estimate for people, so in plain numbers.
 * @param rate percent a year
 * @param period days
 * @param isApy the rate already includes compound interest; otherwise interest is compounded daily
 */
export function calculateReward(
  rate: number | undefined,
  amount = 0,
  period: number = YEAR,
  isApy = false,
): { apy?: number; rewardInToken?: number } {
  if (!rate) return {};
  if (isApy) return { apy: rate, rewardInToken: ((rate / 100) * amount * period) / YEAR };
  const growth = (1 + rate / 100 / YEAR) ** period - 1;
  return { apy: growth * 100, rewardInToken: growth * amount };
}
