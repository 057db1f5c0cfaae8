/*
 * Puts the sentence together from optional pieces. The rate and the minimum bring their own
 * leading space, so a piece that is left out leaves no gap.
 */
import { formatNumber } from '@/base/numbers/formatNumber';
import { minimumFormatter } from '@/base/numbers/minimumFormatter';
import type { ChainAsset } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { getPoolApy } from '@/earning/getPoolApy';

/** "Earn up to 15.12% yearly from 1 DOT with Polkadot", as far as it is known. */
export function getPoolOffer({ metadata, statistic }: YieldPoolInfo, inputAsset: ChainAsset | undefined): string {
  const apy = getPoolApy(statistic);
  const threshold = statistic?.earningThreshold?.join ?? '0';
  // The threshold is text, and "0" would be truthy, so it is compared as a number.
  const hasThreshold = Number(threshold) !== 0;
  const shortName = metadata.shortName || metadata.name;

  if (inputAsset && !hasThreshold && !apy) return `Earn ${inputAsset.symbol} with ${shortName}`;
  const rate = apy ? ` up to ${formatNumber(apy, 0)}%` : '';
  // A threshold of 10000000000 with 10 decimals becomes " from 1 DOT"; without the token neither
  // decimals nor symbol are known.
  const minimum =
    inputAsset && hasThreshold
      ? ` from ${formatNumber(threshold, inputAsset.decimals ?? 0, minimumFormatter)} ${inputAsset.symbol}`
      : '';
  return `Earn${rate} yearly${minimum} with ${shortName === 'Stellaswap' ? 'StellaSwap' : shortName}`;
}
