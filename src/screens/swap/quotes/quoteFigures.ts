import { SwapFeeType } from '@/base/enums/swap';
import type { AssetRegistry } from '@/chain-registry/types';
import type { SwapQuote } from '@/core/messages/records/swap';
import { getSwapFeeValue } from '@/core/swap/getSwapFeeValue';

const FEE_LABELS = [
  [SwapFeeType.NETWORK_FEE, 'Network fee'],
  [SwapFeeType.PLATFORM_FEE, 'Protocol fee'],
] as const;

/** The fees of a quote, all together and by kind. Those of the wallet have no line of their own. */
export function getFeeFigures(
  quote: SwapQuote | undefined,
  assetRegistry: AssetRegistry,
  { priceMap, currencyData }: { priceMap: Record<string, number>; currencyData: { symbol: string } },
) {
  const fees = quote?.feeInfo.feeComponent ?? [];
  return {
    estimatedFee: getSwapFeeValue(fees, assetRegistry, priceMap),
    feeItems: FEE_LABELS.map(([type, label]) => ({
      type,
      label,
      prefix: currencyData.symbol,
      value: getSwapFeeValue(
        fees.filter(({ feeType }) => feeType === type),
        assetRegistry,
        priceMap,
      ),
    })),
  };
}
