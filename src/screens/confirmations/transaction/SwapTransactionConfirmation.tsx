/*
 * Shows a swap that is about to be signed: the swap itself, who receives the result, the rate, the
 * fee, the route and any warnings. Nearly everything is read from the quote inside the transaction
 * data. The quote's deadline feeds `getSwapNotices`, so the warnings can depend on whether the
 * quote has expired.
 */
import { _getAssetOriginChain } from '@/chain-registry/assets';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { QuoteRate } from '@/components/swap/QuoteRate';
import { SwapRoute } from '@/components/swap/SwapRoute';
import { SwapTransactionBlock } from '@/components/swap/SwapTransactionBlock';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { useAppSelector } from '@/core/store/store';
import { getSwapFeeValue } from '@/core/swap/getSwapFeeValue';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { useDeadline } from '../sign-areas/useDeadline';
import { AccountOfChain } from './AccountOfChain';
import type { TransactionOf } from './details';
import { getSwapNotices } from './getSwapNotices';

/** One signed step of a swap. */
export function SwapTransactionConfirmation({ transaction: { data } }: { transaction: TransactionOf<'swap'> }) {
  // `recipient` may be missing or empty; the row then falls back to `address`, the account that
  // swaps.
  const { quote, recipient, address } = data;
  const { padding } = useQuilletTheme().qlThemes;
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  // The fee is worked out from the price map and shown with the symbol of `currencyData`, so both
  // are taken from the same price state.
  const { priceMap, currencyData } = useAppSelector(({ price }) => price);
  // The recipient is written in the address format of the chain of the bought asset (`pair.to`),
  // because that is where the funds arrive.
  const recipientChain = _getAssetOriginChain(useGetChainAssetInfo(quote.pair.to));
  // The notices are keyed by their text in the list below, so no two of them may read the same.
  const { isExpired } = useDeadline(quote.aliveUntil);
  return (
    <ConfirmationContent>
      <SwapTransactionBlock data={data} />
      <MetaInfo style={{ paddingHorizontal: padding }}>
        <AccountOfChain label="Recipient" address={recipient || address} chain={recipientChain} />
        <MetaInfo.Default label="Quote rate">
          <QuoteRate quote={quote} colorScheme="gray" />
        </MetaInfo.Default>
        <MetaInfo.Number
          label="Estimated transaction fee"
          value={getSwapFeeValue(quote.feeInfo.feeComponent, assetRegistry, priceMap)}
          prefix={currencyData.symbol}
          valueColorSchema="light"
        />
        <MetaInfo.Default label="Swap route" />
        <SwapRoute swapRoute={quote.route} />
      </MetaInfo>
      {getSwapNotices(data, isExpired).map((text) => (
        <AlertBox key={text} type="warning" title="Pay attention!" description={text} />
      ))}
    </ConfirmationContent>
  );
}
