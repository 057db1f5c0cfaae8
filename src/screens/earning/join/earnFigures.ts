import type { BigNumber } from 'bignumber.js';
import { YieldPoolType } from '@/base/enums/earning';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { BN_ZERO, countDecimals, Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetPriceId } from '@/chain-registry/assets';
import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import type { TokenOnChain } from '@/components/free-balance/FreeBalanceToYield';
import type { YieldPoolInfo, YieldPoolTarget, YieldTokenFee } from '@/core/messages/records/earning';

type PriceMap = Readonly<Record<string, number>>;

/** What an amount of a token costs in the display currency. */
export const getWorth = (amount: string, asset: ChainAsset | undefined, prices: PriceMap): BigNumber =>
  new Decimal(amount || 0)
    .shiftedBy(-countDecimals(_getAssetDecimals(asset)))
    .times(ownValue(prices, _getAssetPriceId(asset)) ?? 0);

/** Tokens that the wallet doesn't know cost nothing: it knows neither their decimals nor their price. */
export const getEstimatedFee = (fees: YieldTokenFee[], assets: AssetRegistry, prices: PriceMap): BigNumber =>
  fees.reduce((sum, { slug, amount = '0' }) => sum.plus(getWorth(amount, ownValue(assets, slug), prices)), BN_ZERO);

/** "0.5 DOT"; empty when the token is unknown. */
export function getMaintainText({ maintainAsset, maintainBalance }: YieldPoolInfo['metadata'], assets: AssetRegistry) {
  const asset = ownValue(assets, maintainAsset);
  return asset ? `${getInputValuesFromString(maintainBalance || '0', _getAssetDecimals(asset))} ${asset.symbol}` : '';
}

/** The least that earns: the pool's own, or more when the first target asks for it. */
export function getMinimumStake({ statistic }: YieldPoolInfo, [target]: YieldPoolTarget[]): string | undefined {
  const threshold = statistic?.earningThreshold.join;
  const bond = target && 'minBond' in target ? target.minBond : '0';
  return threshold && new Decimal(bond).gt(threshold) ? bond : threshold;
}

/** The input token, and the one that may be brought from another chain. */
export function getFeedingTokens({ type, chain, metadata }: YieldPoolInfo, assets: AssetRegistry): TokenOnChain[] {
  const isLiquid = type === YieldPoolType.LENDING || type === YieldPoolType.LIQUID_STAKING;
  const other = isLiquid && ownValue(assets, metadata.altInputAssets ?? '');
  return [{ token: metadata.inputAsset, chain }, ...(other ? [{ token: other.slug, chain: other.originChain }] : [])];
}
