import { ExtrinsicStatus } from '@/base/enums/transaction';
import { BN_ZERO } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import {
  _getAssetDecimals,
  _getAssetName,
  _getAssetOriginChain,
  _getAssetPriceId,
  _getAssetSymbol,
} from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { SwapTransactionBlock } from '@/components/swap/SwapTransactionBlock';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { getBalanceValue, getConvertedBalanceValue } from '@/core/balances/balanceValues';
import type { SwapFeeComponent } from '@/core/messages/records/swap';
import { useAppSelector } from '@/core/store/store';
import { getKindName, getStatusBadge } from '../names';
import type { ShownItem } from '../shownItems';

type SwapItem = Extract<ShownItem, { type: 'swap' }>;

/** What the fees are worth. Tokens that nobody knows count nothing. */
function getFeeValue(fees: SwapFeeComponent[], assets: Record<string, ChainAsset>, prices: Record<string, number>) {
  return fees.reduce((total, { tokenSlug, amount }) => {
    const asset = ownValue(assets, tokenSlug);
    const price = ownValue(prices, _getAssetPriceId(asset)) ?? 0;
    return asset
      ? total.plus(getConvertedBalanceValue(getBalanceValue(amount, _getAssetDecimals(asset)), price))
      : total;
  }, BN_ZERO);
}

export function SwapLayout({ data }: { data: SwapItem }) {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const { priceMap, currencyData } = useAppSelector(({ price }) => price);
  const recipient = data.to || data.additionalInfo?.recipient || '';
  const recipientName = useGetAccountByAddress(recipient)?.name;
  const swap = data.additionalInfo;
  if (!swap?.quote) return null;

  const { pair, feeInfo } = swap.quote;
  const describe = (slug: string) => {
    const asset = ownValue(assets, slug);
    return { slug: _getAssetOriginChain(asset), name: _getAssetName(asset) || _getAssetSymbol(asset) };
  };
  const [source, target] = [describe(pair.from), describe(pair.to)];
  const badge = getStatusBadge(data.status) ?? getStatusBadge(ExtrinsicStatus.UNKNOWN);
  return (
    <MetaInfo hasBackgroundWrapper>
      <SwapTransactionBlock data={swap} />
      {source.slug === target.slug ? (
        <>
          <MetaInfo.Account label="Sender" address={data.from} name={data.fromName} />
          <MetaInfo.Chain label="Network" chain={source.slug} />
        </>
      ) : (
        <MetaInfo.Transfer
          senderAddress={data.from}
          senderName={data.fromName}
          originChain={source}
          recipientAddress={recipient}
          recipientName={recipientName}
          destinationChain={target}
          isDappRequest
        />
      )}
      <MetaInfo.DisplayType label="Transaction type" typeName={getKindName(data.type)} />
      <MetaInfo.Status
        label="Transaction status"
        statusIcon={badge?.icon}
        statusName={badge?.name}
        valueColorSchema={badge?.schema}
      />
      <MetaInfo.Number
        label="Estimated transaction fee"
        value={getFeeValue(feeInfo.feeComponent, assets, priceMap)}
        prefix={currencyData.symbol}
      />
      <AlertBox
        title="Helpful tip"
        description="You can view your swap process and details by clicking View on explorer"
      />
    </MetaInfo>
  );
}
