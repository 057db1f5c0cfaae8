import { pauseBeforeRetry } from '@/base/pauseBeforeRetry';
import type { AmountData, FreeBalanceRequest } from '@/core/messages/records/balances';
import { cancelSubscription, getFreeBalance, subscribeFreeBalance, updateAssetSetting } from '@/core/messages/requests';

/** The transferable balance of one token: an integer text in its smallest unit. */
export type FreeBalanceInfo = AmountData;

/** Which balances are asked for. */
export interface FreeBalanceQuery {
  address: string;
  chainSlug: string;
  nativeTokenSlug?: string;
  /** Another token than the native one; "" for none. */
  tokenSlug: string;
  /** Make a hidden token visible first: the engine knows no balances of hidden ones. */
  mustShowToken: boolean;
  mustShowNative: boolean;
  isSubscribing: boolean;
}

export interface FreeBalances {
  nativeTokenBalance: FreeBalanceInfo;
  tokenBalance: FreeBalanceInfo;
  isLoading: boolean;
  hasFailed: boolean;
}

export const noBalance: FreeBalanceInfo = { value: '0', symbol: '', decimals: 18 };

function showHiddenToken({ mustShowNative, mustShowToken, nativeTokenSlug, tokenSlug }: FreeBalanceQuery) {
  const assetSetting = { visible: true };
  if (mustShowToken) return updateAssetSetting({ tokenSlug, assetSetting, autoEnableNativeToken: true });
  return mustShowNative ? updateAssetSetting({ tokenSlug: nativeTokenSlug, assetSetting }) : undefined;
}

/** Reports what the engine answers until the returned function is called. */
export function followFreeBalances(
  query: FreeBalanceQuery,
  onChange: (change: Partial<FreeBalances>) => void,
): () => void {
  let isOver = false;
  const report = (change: Partial<FreeBalances>) => {
    if (!isOver) onChange(change);
  };
  const subscriptions: Promise<{ id: string }>[] = [];
  const failed = new Set<string>();

  const follow = async (field: 'nativeTokenBalance' | 'tokenBalance', request: FreeBalanceRequest): Promise<void> => {
    const handOn = ({ value, symbol, decimals }: AmountData) => {
      failed.delete(field);
      report({ [field]: { value, symbol, decimals }, hasFailed: failed.size > 0 });
    };
    try {
      if (query.isSubscribing) {
        const subscription = subscribeFreeBalance(request, handOn);
        subscriptions.push(subscription);
        handOn(await subscription);
      } else {
        handOn(await getFreeBalance(request));
      }
    } catch {
      failed.add(field);
      report({ [field]: noBalance, hasFailed: true });
      void pauseBeforeRetry().then(() => (isOver ? undefined : follow(field, request)));
    }
  };

  const { address, chainSlug: networkKey, tokenSlug: token } = query;
  const endLoading = () => report({ isLoading: false });
  Promise.all([
    showHiddenToken(query),
    follow('nativeTokenBalance', { address, networkKey }),
    token && follow('tokenBalance', { address, networkKey, token }),
  ]).then(endLoading, endLoading);

  return () => {
    isOver = true;
    // Only the first answer contains the id, and it may still come.
    for (const subscription of subscriptions) {
      subscription.then(({ id }) => cancelSubscription(id)).catch(() => undefined);
    }
  };
}
