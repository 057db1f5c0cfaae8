/*
 * Shows the amount rows of a transaction's details and, where the item has the data, what is
 * received for it. Leaving a pool takes a path of its own; other kinds get an amount row, to which
 * a mint adds an estimate and an NFT transfer its collection. The estimates are calculated here
 * from the exchange rate stored with the item, not from a current one.
 */
import { YieldPoolType } from '@/base/enums/earning';
import { ExtrinsicType } from '@/base/enums/transaction';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { ExactNumber } from '@/components/rows/ExactNumber';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { getBalanceValue } from '@/core/balances/balanceValues';
import type { LeavePoolHistoryInfo, MintHistoryInfo } from '@/core/messages/records/history';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { isPoolLeave, isTypeMint, isTypeStaking } from '../kinds';
import type { ShownItem } from '../shownItems';

/**
 * Kinds without a case of their own get the plain amount label, so a new staking kind needs a case
 * here if it is to be worded differently.
 */
function getAmountLabel(type: ExtrinsicType): string {
  const texts = i18n.historyScreen.label;
  switch (type) {
    case ExtrinsicType.STAKING_BOND:
    case ExtrinsicType.STAKING_JOIN_POOL:
      return texts.stakingValue;
    case ExtrinsicType.STAKING_WITHDRAW:
    case ExtrinsicType.STAKING_POOL_WITHDRAW:
      return texts.withdrawValue;
    case ExtrinsicType.STAKING_UNBOND:
      return texts.unstakeValue;
    case ExtrinsicType.STAKING_CANCEL_UNSTAKE:
      return texts.cancelUnstakeValue;
    case ExtrinsicType.CROWDLOAN:
      return texts.contributeBalance;
    default:
      return texts.amount;
  }
}

/** How much was moved, and what came of it. */
export function HistoryDetailAmount({ data }: { data: ShownItem }) {
  const { type, amount, additionalInfo } = data;
  // Without the additional info there is no rate to calculate with, so such an item falls through
  // to the general rows. The cast is not checked at run time: it relies on the kind and the info
  // belonging together.
  if (isPoolLeave(type) && additionalInfo)
    return <PoolLeaveAmount amount={amount} info={additionalInfo as LeavePoolHistoryInfo} />;
  // Staking and crowdloan items keep their amount row even without an amount and then show 0
  // without a symbol. For other kinds a missing amount means no row.
  return (
    <>
      {(amount || isTypeStaking(type) || type === ExtrinsicType.CROWDLOAN) && (
        <ExactNumber
          label={getAmountLabel(type)}
          value={amount?.value || '0'}
          decimals={amount?.decimals}
          suffix={amount?.symbol}
        />
      )}
      {isTypeMint(type) && additionalInfo && <MintEstimate amount={amount} info={additionalInfo as MintHistoryInfo} />}
      {data.type === ExtrinsicType.SEND_NFT && data.additionalInfo && (
        <MetaInfo.Default label={i18n.historyScreen.label.collectionName}>
          {data.additionalInfo.collectionName}
        </MetaInfo.Default>
      )}
    </>
  );
}

interface EstimateProps<Info> extends Pick<ShownItem, 'amount'> {
  info: Info;
}

/**
 * Divides, where PoolLeaveAmount multiplies: the rate says how much of the original token one
 * derivative token is worth. An amount of 1.5 at a rate of 1.2 gives 1.25 derivative tokens.
 */
function MintEstimate({ amount, info: { derivativeTokenSlug, exchangeRate } }: EstimateProps<MintHistoryInfo>) {
  // The hook must run on each render, so it stands before the early return and has to cope with a
  // missing slug.
  const token = useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, derivativeTokenSlug ?? ''));
  // A missing rate, or a numeric 0, ends here and never reaches the division. An unknown token
  // does not: the estimate is then shown without a symbol.
  if (!amount || !derivativeTokenSlug || !exchangeRate) return null;
  return (
    <MetaInfo.Number
      label={i18n.historyScreen.label.estimatedReceivables}
      value={getBalanceValue(amount.value, amount.decimals).div(exchangeRate)}
      suffix={token?.symbol}
    />
  );
}

/** What the pool gives back stays in the smallest unit of the token received. */
function PoolLeaveAmount({ amount, info }: EstimateProps<LeavePoolHistoryInfo>) {
  const texts = i18n.historyScreen.label;
  // This type is the pool's, not the transaction's. Lending pools get no estimate; the minimum
  // depends on isFast alone. Decimals and symbol describe the token received, while the first row
  // uses those of the amount.
  const { type, exchangeRate, minAmountPercent, decimals, symbol, isFast } = info;
  const value = amount?.value || '0';
  // With '20000000000' and a rate of 1.2 this is 24000000000, which 10 decimals turn into 2.4 on
  // display. minAmountPercent is applied as a plain factor: 0.99 makes the minimum 23760000000, or
  // 2.376. Converting to whole tokens here would apply the decimals twice.
  const received = new Decimal(value).times(exchangeRate);
  return (
    <>
      <ExactNumber label={texts.amount} value={value} decimals={amount?.decimals} suffix={amount?.symbol} />
      {type !== YieldPoolType.LENDING && (
        <MetaInfo.Number label={texts.estimatedReceivables} value={received} decimals={decimals} suffix={symbol} />
      )}
      {isFast && (
        <MetaInfo.Number
          label={texts.minimumReceivables}
          value={received.times(minAmountPercent)}
          decimals={decimals}
          suffix={symbol}
        />
      )}
    </>
  );
}
