/*
 * Lays out the details of a swap from the quote saved with it. The quote's pair is looked up in
 * the asset registry to find the chains involved, and these decide between a short block for one
 * chain and a full one for two. Fee, status and a tip follow.
 */
import { ExtrinsicStatus } from '@/base/enums/transaction';
import { ownValue } from '@/base/ownValue';
import { _getAssetName, _getAssetOriginChain, _getAssetSymbol } from '@/chain-registry/assets';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { SwapTransactionBlock } from '@/components/swap/SwapTransactionBlock';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useAppSelector } from '@/core/store/store';
import { getSwapFeeValue } from '@/core/swap/getSwapFeeValue';
import { getKindName, getStatusBadge } from '../names';
import type { ShownItem } from '../shownItems';

/**
 * Narrowed by `type`, so that `additionalInfo` has the fields of a swap.
 */
type SwapItem = Extract<ShownItem, { type: 'swap' }>;

export function SwapLayout({ data }: { data: SwapItem }) {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const { priceMap, currencyData } = useAppSelector(({ price }) => price);
  // `||` skips an empty `to` as well as a missing one. The last resort is '', so the hook below
  // gets a string in any case.
  const recipient = data.to || data.additionalInfo?.recipient || '';
  // Has to stay above the return for a missing quote, or the number of hooks would differ between
  // renders.
  const recipientName = useGetAccountByAddress(recipient)?.name;
  const swap = data.additionalInfo;
  // Pair and fees both come from the quote; without it nothing is rendered.
  if (!swap?.quote) return null;

  const { pair, feeInfo } = swap.quote;
  // Joins the chain an asset belongs to with the asset's name, or with its symbol if the name is
  // empty.
  const describe = (slug: string) => {
    const asset = ownValue(assets, slug);
    return { slug: _getAssetOriginChain(asset), name: _getAssetName(asset) || _getAssetSymbol(asset) };
  };
  // The two chain slugs are compared below: when two tokens of one chain are swapped they are
  // equal, and one sender row and one network row do.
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
        value={getSwapFeeValue(feeInfo.feeComponent, assets, priceMap)}
        prefix={currencyData.symbol}
      />
      <AlertBox
        title="Helpful tip"
        description="You can view your swap process and details by clicking View on explorer"
      />
    </MetaInfo>
  );
}
