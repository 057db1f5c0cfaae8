/*
 * Checks the amounts shown when coins are turned into staking tokens and back. Both directions use
 * a rate of 1.4, so 350 DOT and 250 vDOT stand for each other.
 */
import { YieldPoolType } from '@/base/enums/earning';
import { formatNumber } from '@/base/numbers/formatNumber';
import type { MintType, RedeemType } from '@/core/messages/records/transactions';
import { describeMint, describeRedemption } from './describeLiquidStaking';
import type { Details, KnownRecords, TransactionOf } from './details';

/**
 * With 10 decimals, '2500000000000' is 250 tokens and '3500000000000' is 350.
 */
const asset = (symbol: string) => ({ symbol, decimals: 10 });
/**
 * Leaving out `exchangeRate` stands for a pool without statistics yet; the 'young' cases expect it
 * to be treated as 1.
 */
const pool = (type: YieldPoolType, exchangeRate?: number) => ({
  type,
  metadata: { inputAsset: 'dot', derivativeAssets: ['vdot'] },
  statistic: { assetEarning: [{ exchangeRate }] },
});
const records = {
  chainInfoMap: {},
  assetRegistry: { dot: asset('DOT'), vdot: asset('vDOT') },
  poolInfoMap: {
    liquid: pool(YieldPoolType.LIQUID_STAKING, 1.4),
    young: pool(YieldPoolType.LIQUID_STAKING),
    lending: pool(YieldPoolType.LENDING, 1.4),
  },
  minAmountPercentMap: { liquid: 0.99, default: 0.5 },
} as unknown as KnownRecords;

/**
 * Keeps only the rows with a unit and formats them, so the expectations are readable amounts.
 */
const read = ({ blocks }: Details) =>
  blocks
    .flat()
    .flatMap((row) =>
      'unit' in row ? [`${row.label}: ${formatNumber(row.value, row.unit.decimals)} ${row.unit.symbol}`] : [],
    );

// 'liquid' has its own share: 350 × 0.99 = 346.5. 'young' falls back to the default: 250 × 0.5 =
// 125. Without any share the minimum row disappears. 'gone' has no unit, so the raw integer is
// formatted with 0 decimals.
test.each([
  ['liquid', records, ['Amount: 250 vDOT', 'Estimated receivables: 350 DOT', 'Minimum receivables: 346.5 DOT']],
  ['young', records, ['Amount: 250 vDOT', 'Estimated receivables: 250 DOT', 'Minimum receivables: 125 DOT']],
  ['lending', records, ['Amount: 250 DOT']],
  ['gone', records, ['Amount: 2500000.00 M ']],
  ['young', { ...records, minAmountPercentMap: {} }, ['Amount: 250 vDOT', 'Estimated receivables: 250 DOT']],
])('what comes back from the pool "%s"', (slug, known, expected) => {
  const transaction = { data: { slug, amount: '2500000000000' } } as TransactionOf<RedeemType>;
  expect(read(describeRedemption(transaction, known))).toEqual(expected);
});

// A rate of 0 or a missing derivative token must drop the estimate but keep the amount and the
// fee.
test.each([
  [{ exchangeRate: 1.4, derivativeTokenSlug: 'vdot' }, ['Estimated receivables: 250 vDOT']],
  [{ exchangeRate: 0, derivativeTokenSlug: 'vdot' }, []],
  [{ exchangeRate: 1.4 }, []],
])('what 350 DOT bring, with %j', (fields, expected) => {
  const data = { amount: '3500000000000', inputTokenSlug: 'dot', feeTokenSlug: 'dot', ...fields };
  const rows = read(describeMint({ data } as TransactionOf<MintType>, records));
  expect(rows).toEqual(['Amount: 350 DOT', ...expected, 'Estimated fee: 0 DOT']);
});
