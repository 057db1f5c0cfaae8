import { BN_ZERO } from '@/base/numbers/decimal';
import { useAppSelector } from '@/core/store/store';
import { useLaterResult } from '../rendering/useLaterResult';
import { getAccountBalance, getTotalBalanceInfo } from './getAccountBalance';
import type { AccountBalance, TokenGroupMap } from './records';

const placeholder: AccountBalance = {
  tokenBalanceMap: {},
  tokenGroupBalanceMap: {},
  totalBalanceInfo: getTotalBalanceInfo(BN_ZERO, BN_ZERO),
  isComputing: true,
};

/**
 * The current account's balances in the groups' tokens. A lazy caller gets an empty placeholder first.
 * The map must stay the same object as long as its groups do: each new one causes a new computation.
 */
export function useAccountBalance(tokenGroupMap: TokenGroupMap, isLazy = false, isShowZero = false): AccountBalance {
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  const balanceMap = useAppSelector(({ balance }) => balance.balanceMap);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { priceMap, price24hMap, currencyData } = useAppSelector(({ price }) => price);
  const { assetRegistry, multiChainAssetMap } = useAppSelector((state) => state.assetRegistry);
  const isShowZeroBalance = useAppSelector(({ settings }) => settings.isShowZeroBalance);
  return useLaterResult(
    getAccountBalance,
    [
      address,
      tokenGroupMap,
      balanceMap,
      priceMap,
      price24hMap,
      assetRegistry,
      multiChainAssetMap,
      chainInfoMap,
      isShowZeroBalance || isShowZero,
      currencyData,
    ],
    isLazy ? placeholder : undefined,
  );
}
