/*
 * Shows the rows of facts under the amount: what comes back, the least stake that earns, the
 * network and the fee. The figures come from the helpers in `earnFigures`, fed with the asset
 * registry and prices of the store. Rows whose data is absent are left out, so the list grows as
 * the pool's statistic arrives.
 */
import { YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { MetaInfo } from '@/components/rows/MetaInfo';
import type { YieldPoolInfo, YieldPoolTarget, YieldTokenFee } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { getEstimatedFee, getMinimumStake } from './earnFigures';

interface EarnFactsProps {
  pool: YieldPoolInfo;
  inputAsset: ChainAsset | undefined;
  /** In the input asset's smallest unit. */
  amount: string;
  chain: string;
  targets: YieldPoolTarget[];
  fees: YieldTokenFee[];
}

/** What the user gets, needs and pays. */
export function EarnFacts({ pool, inputAsset, amount, chain, targets, fees }: EarnFactsProps) {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const { priceMap, currencyData } = useAppSelector(({ price }) => price);
  const decimals = _getAssetDecimals(inputAsset);
  const symbol = _getAssetSymbol(inputAsset);
  // The first derivative asset alone counts; its symbol stands behind the amount to receive.
  const [derivativeSlug] = pool.metadata.derivativeAssets ?? [];
  // Entries without a rate, or with a rate of 0, drop out here, which keeps the division below
  // from dividing by zero. With a rate of 1.25, an amount of 10000000000 becomes 8000000000, still
  // in smallest units. An empty amount counts as 0.
  const exchanges = (derivativeSlug && pool.statistic?.assetEarning.filter(({ exchangeRate }) => exchangeRate)) || [];
  const minimum = getMinimumStake(pool, targets);
  // The fee row is for these two kinds; other pools show none.
  const isLiquid = pool.type === YieldPoolType.LENDING || pool.type === YieldPoolType.LIQUID_STAKING;

  return (
    <MetaInfo labelColorScheme="gray" valueColorScheme="gray" spaceSize="sm">
      {exchanges.map(({ slug, exchangeRate = 1 }) => (
        <MetaInfo.Number
          key={slug}
          label="You'll receive"
          value={new Decimal(amount || 0).div(exchangeRate)}
          decimals={decimals}
          suffix={ownValue(assets, derivativeSlug ?? '')?.symbol}
        />
      ))}
      {minimum && <MetaInfo.Minimum label="Minimum active stake" value={minimum} decimals={decimals} suffix={symbol} />}
      <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain} />
      {isLiquid && (
        <MetaInfo.Number
          label={i18n.inputLabel.estimatedFee}
          value={getEstimatedFee(fees, assets, priceMap)}
          prefix={currencyData.symbol}
        />
      )}
    </MetaInfo>
  );
}
