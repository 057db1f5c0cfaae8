import { detectTranslate } from '@/base/detectTranslate';
import { SwapErrorType } from '@/base/enums/swap';
import { SwapError } from '@/base/errors/SwapError';
import type { NumberFormatter } from '@/base/numbers/balanceFormatter';
import { formatNumber } from '@/base/numbers/formatNumber';
import { minimumFormatter } from '@/base/numbers/minimumFormatter';

/** `value` in smallest units. */
interface Limit {
  value: string;
  decimals: number;
  symbol: string;
}

interface Metadata {
  minSwap?: Limit;
  maxSwap?: Limit;
  chain: { slug: string };
}

const write = ({ value, decimals, symbol }: Limit, formatter?: NumberFormatter) =>
  `${formatNumber(value, decimals, formatter)} ${symbol}`;

const commonTexts = ({ chain }: Metadata): Partial<Record<SwapErrorType, string>> => ({
  [SwapErrorType.ASSET_NOT_SUPPORTED]: detectTranslate('This swap pair is not supported'),
  [SwapErrorType.UNKNOWN]: `Undefined error. Check your Internet and ${chain.slug} connection or contact support`,
  [SwapErrorType.ERROR_FETCHING_QUOTE]: detectTranslate('No swap quote found. Adjust your amount or try again later.'),
});

/** Why Chainflip makes no quote. */
export function getChainflipEarlyValidationError(errorType: SwapErrorType, metadata: Metadata): SwapError {
  const { minSwap, maxSwap } = metadata;
  const texts: Partial<Record<SwapErrorType, string>> = {
    ...commonTexts(metadata),
    [SwapErrorType.NOT_MEET_MIN_SWAP]:
      minSwap && `Amount too low. Increase your amount above ${write(minSwap, minimumFormatter)} and try again`,
    [SwapErrorType.SWAP_EXCEED_ALLOWANCE]: maxSwap
      ? `Amount too high. Lower your amount below ${write(maxSwap)} and try again`
      : detectTranslate('Amount too high. Lower your amount and try again'),
  };
  return new SwapError(errorType, texts[errorType]);
}

/** Why HydraDX makes no quote. */
export function getEarlyHydradxValidationError(errorType: SwapErrorType, metadata: Pick<Metadata, 'chain'>): SwapError {
  const texts: Partial<Record<SwapErrorType, string>> = {
    ...commonTexts(metadata),
    [SwapErrorType.AMOUNT_CANNOT_BE_ZERO]: detectTranslate(
      'Amount too low. Increase your amount above 0 and try again',
    ),
  };
  return new SwapError(errorType, texts[errorType]);
}
