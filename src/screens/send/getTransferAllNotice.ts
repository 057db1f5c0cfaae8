/*
 * Chooses what to tell the user before the whole balance is sent: nothing while the chain or its
 * native token is unknown, that gas can't be paid, or the amount that goes out.
 */
import { ownValue } from '@/base/ownValue';
import { _getTokenMinAmount } from '@/chain-registry/assets';
import type { AssetRegistry } from '@/chain-registry/types';
import { getBalanceValue } from '@/core/balances/balanceValues';
import type { TransferableBalance } from '@/core/balances/useGetBalance';

export type TransferAllNotice =
  | { type: 'none' }
  /** The fee can't be paid. */
  | { type: 'noGas'; message: string }
  /** `amount` with its symbol. */
  | { type: 'warning'; amount: string };

/** What the user has to know before everything is sent. */
export function getTransferAllNotice(
  { chainInfo, nativeTokenSlug, nativeTokenBalance, tokenBalance }: TransferableBalance,
  tokenSlug: string,
  max: string,
  assets: AssetRegistry,
): TransferAllNotice {
  if (!chainInfo || !nativeTokenSlug) return { type: 'none' };
  const { value, symbol } = nativeTokenBalance;
  // `state` has to fit into the sentence: it becomes either "is 0, which is not enough to pay" or
  // "is not enough to pay".
  const noGas = (state: string): TransferAllNotice => ({
    type: 'noGas',
    message: `Your available ${symbol} balance is ${state} enough to pay gas fees on the ${chainInfo.name} network. Deposit ${symbol} to continue.`,
  });
  if (value === '0') return noGas('0, which is not');

  const isNative = tokenSlug === nativeTokenSlug;
  const nativeToken = ownValue(assets, nativeTokenSlug);
  // Another token leaves the fee to the native balance, and a native balance equal to the token's
  // minimum amount is reported as not enough for it.
  if (!isNative && nativeToken && value === _getTokenMinAmount(nativeToken)) return noGas('not');

  const sent = isNative ? nativeTokenBalance : tokenBalance;
  return { type: 'warning', amount: `${getBalanceValue(max, sent.decimals).toFixed()} ${sent.symbol}` };
}
