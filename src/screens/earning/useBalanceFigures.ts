/*
 * Puts together the texts for a message about a short balance. The balance, the existential
 * deposit and the amount to maintain are all converted with the decimals of the chain's native
 * token, so that they can be compared under one symbol.
 */
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { useGetNativeTokenSlug } from '@/core/chains/useGetNativeTokenSlug';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import type { InsufficientBalanceInfo } from '@/core/transactions/explainShortBalance';

/** What explains an insufficient balance: fees are paid in the chain's own coin, whatever the pool takes. */
export function useBalanceFigures(
  chain: string,
  address: string,
  pool: Pick<YieldPoolInfo, 'metadata'> | undefined,
): InsufficientBalanceInfo {
  const nativeToken = useGetChainAssetInfo(useGetNativeTokenSlug(chain));
  const { nativeTokenBalance } = useGetBalance(chain, address, undefined, true);
  // Null, undefined and an empty text count as '0', so a figure that is not there yet still gives
  // a text.
  const toText = (amount: string | null | undefined) =>
    getInputValuesFromString(amount || '0', _getAssetDecimals(nativeToken));
  // Without a pool there is nothing to maintain, and `maintainBalance` becomes the text for zero.
  return {
    availableBalance: toText(nativeTokenBalance.value),
    symbol: _getAssetSymbol(nativeToken),
    existentialDeposit: toText(nativeToken?.minAmount),
    maintainBalance: toText(pool?.metadata.maintainBalance),
  };
}
