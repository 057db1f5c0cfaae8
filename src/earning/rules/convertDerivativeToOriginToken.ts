import { Decimal } from '@/base/numbers/decimal';
import { _getAssetDecimals } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';

/** What a pool gives back for an amount of its derivative token; both amounts in the smallest unit of their token. */
export function convertDerivativeToOriginToken(
  amount: string,
  pool: Pick<YieldPoolInfo, 'statistic'>,
  derivativeAsset: ChainAsset | undefined,
  originAsset: ChainAsset | undefined,
): string {
  const rate = pool.statistic?.assetEarning?.[0]?.exchangeRate || 1;
  return new Decimal(amount)
    .shiftedBy(_getAssetDecimals(originAsset) - _getAssetDecimals(derivativeAsset))
    .times(rate)
    .toFixed(0, Decimal.ROUND_HALF_UP);
}
