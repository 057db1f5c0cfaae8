/*
 * Describes minting and giving back liquid staking tokens. Minting divides by the exchange rate
 * that the transaction carries, while both exits convert through the pool record. The two exits
 * share `describeExit` and differ in whether a minimum return is shown. Amounts stay integers in
 * the smallest unit until a row is drawn.
 */
import { YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { getTokenUnit } from '@/core/chains/getNativeTokenUnit';
import type { MintType, RedeemType, UnstakeType } from '@/core/messages/records/transactions';
import { convertDerivativeToOriginToken } from '@/earning/rules/convertDerivativeToOriginToken';
import { i18n } from '@/i18n/i18n';
import { type Details, type KnownRecords, toFeeRow, toRows, type TransactionOf } from './details';

/** Coins become tokens that stand for the staked coins. */
export function describeMint({ estimateFee, data }: TransactionOf<MintType>, { assetRegistry }: KnownRecords): Details {
  const { inputLabel } = i18n;
  // An unknown slug gives a unit with an empty symbol and 0 decimals, which the check below relies
  // on.
  const unitOf = (slug: string) => getTokenUnit(ownValue(assetRegistry, slug));
  const { amount, exchangeRate, derivativeTokenSlug = '', inputTokenSlug, feeTokenSlug } = data;
  const paidUnit = unitOf(inputTokenSlug);
  const receivedUnit = unitOf(derivativeTokenSlug);
  // Guards the division by the rate and keeps out tokens whose decimals are unknown. Example:
  // 3500000000000 at 10 decimals, divided by 1.4, is 2500000000000, or 250 tokens. If the received
  // token had 12 decimals, the amount would first be shifted by 2 places. Rounding down avoids
  // showing more than the rate yields.
  const canEstimate = exchangeRate > 0 && paidUnit.symbol !== '' && receivedUnit.symbol !== '';
  return {
    blocks: [
      toRows(
        { type: 'amount', label: inputLabel.amount, value: amount, unit: paidUnit },
        canEstimate && {
          type: 'estimate',
          label: 'Estimated receivables',
          value: new Decimal(amount)
            .shiftedBy(receivedUnit.decimals - paidUnit.decimals)
            .div(exchangeRate)
            .toFixed(0, Decimal.ROUND_DOWN),
          unit: receivedUnit,
        },
        toFeeRow(inputLabel.estimatedFee, estimateFee, unitOf(feeTokenSlug)),
      ),
    ],
  };
}

type ExitTransaction = TransactionOf<RedeemType | UnstakeType>;

/** What comes back for such tokens. There is no estimate without the pool, nor for a lending pool. */
function estimateReturn({ data }: ExitTransaction, { poolInfoMap, assetRegistry }: KnownRecords) {
  // The pool may be missing from the records; the fallbacks to '' below then find no asset, and
  // the amount is shown without a symbol.
  const pool = ownValue(poolInfoMap, data.slug);
  const originAsset = ownValue(assetRegistry, pool?.metadata.inputAsset ?? '');
  // Only the first derivative asset counts as the token that is given back.
  const derivativeAsset = ownValue(assetRegistry, pool?.metadata.derivativeAssets?.[0] ?? '');
  // For a lending pool the amount is read in the units of the original coin, so there is nothing
  // to convert.
  const isLending = pool?.type === YieldPoolType.LENDING;
  return {
    paidUnit: getTokenUnit(isLending ? originAsset : derivativeAsset),
    returnedUnit: getTokenUnit(originAsset),
    estimate:
      pool && !isLending && originAsset && derivativeAsset
        ? convertDerivativeToOriginToken(data.amount, pool, derivativeAsset, originAsset)
        : undefined,
  };
}

/** `leastShare`: of the estimate, below which the exchange fails. */
function describeExit(transaction: ExitTransaction, records: KnownRecords, leastShare?: number): Details {
  const { data, estimateFee } = transaction;
  // The minimum is a share of the estimate and can't be shown without it. Example: an estimate of
  // 350 with a share of 0.99 gives 346.5. A share of 0 or undefined leaves the row out, as does a
  // missing fee for the fee row.
  const { paidUnit, returnedUnit, estimate } = estimateReturn(transaction, records);
  return {
    blocks: [
      toRows(
        { type: 'amount', label: 'Amount', value: data.amount, unit: paidUnit },
        estimate !== undefined && {
          type: 'estimate',
          label: 'Estimated receivables',
          value: estimate,
          unit: returnedUnit,
        },
        estimate !== undefined &&
          !!leastShare && {
            type: 'estimate',
            label: 'Minimum receivables',
            value: new Decimal(estimate).times(leastShare).toFixed(0, Decimal.ROUND_DOWN),
            unit: returnedUnit,
          },
        !!estimateFee && toFeeRow('Estimated fee', estimateFee, estimateFee),
      ),
    ],
  };
}

/** The tokens are exchanged at once. */
export function describeRedemption(transaction: TransactionOf<RedeemType>, records: KnownRecords): Details {
  // `||` makes a pool's share of 0 fall back to 'default', just like a missing one. If neither is
  // set, no minimum is shown.
  const shares = records.minAmountPercentMap;
  return describeExit(transaction, records, ownValue(shares, transaction.data.slug) || ownValue(shares, 'default'));
}

/** The coins come after the unstaking period. */
export const describeSlowExit = (transaction: TransactionOf<UnstakeType>, records: KnownRecords): Details =>
  describeExit(transaction, records);
