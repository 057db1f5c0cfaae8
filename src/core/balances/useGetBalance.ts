/*
 * Gives a screen the transferable balances of an address on one chain, asked for once or followed
 * by subscription. The arguments, the focus and the chain's state are gathered into one query
 * object; an effect hands it to `followFreeBalances` and merges each change into the stored
 * answer. Rendering compares that answer's query with the current one by identity, so that an
 * answer to an older query counts as loading again. An inactive chain isn't asked: the caller gets
 * an error naming the tokens to enable.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ownValue } from '@/base/ownValue';
import type { ChainInfo } from '@/chain-registry/types';
import { getNativeTokenSlug } from '@/core/chains/getNativeTokenSlug';
import { useFetchChainState } from '@/core/chains/useFetchChainState';
import { useAppSelector } from '@/core/store/store';
import { useEnginePage } from '@/core/web-runner/useEnginePage';
import { i18n } from '@/i18n/i18n';
import { useSameFields } from '../rendering/useSameFields';
import { followFreeBalances, noBalance, type FreeBalanceInfo, type FreeBalances } from './followFreeBalances';

export interface TransferableBalance {
  refreshBalance: () => void;
  nativeTokenBalance: FreeBalanceInfo;
  /** Stays "0" unless another token than the native one was asked for. */
  tokenBalance: FreeBalanceInfo;
  nativeTokenSlug?: string;
  isLoading: boolean;
  error: string | null;
  chainInfo?: ChainInfo;
}

const noAnswer: FreeBalances = {
  nativeTokenBalance: noBalance,
  tokenBalance: noBalance,
  isLoading: true,
  hasFailed: false,
};

interface Answer {
  /** What was asked for. */
  query?: object;
  balances: FreeBalances;
}

/** Until the query is answered, the previous native balance stays. */
const balancesOf = ({ query: answered, balances }: Answer, query: object): FreeBalances =>
  answered === query ? balances : { ...noAnswer, nativeTokenBalance: balances.nativeTokenBalance };

/** What the address can transfer on the chain: of the native token, and of another one if it is named. */
export function useGetBalance(
  chainSlug = '',
  address = '',
  tokenSlug = '',
  isSubscribing = false,
): TransferableBalance {
  const isFocused = useIsFocused();
  const { assetRegistry, assetSettingMap } = useAppSelector((state) => state.assetRegistry);
  const chainInfo = useAppSelector(({ chainStore }) => ownValue(chainStore.chainInfoMap, chainSlug));
  const isActive = useFetchChainState(chainSlug)?.active === true;
  const [refreshCount, setRefreshCount] = useState(0);

  const nativeTokenSlug = chainInfo && getNativeTokenSlug(chainInfo, assetRegistry);
  // Naming the native token itself counts as naming none, so it is asked for once:
  // "polkadot-NATIVE-DOT" on polkadot becomes "".
  const otherTokenSlug = tokenSlug === nativeTokenSlug ? '' : tokenSlug;
  // True for a known token that isn't set visible, and only on the focused screen: one behind
  // others must not change settings.
  const mustShow = (slug = '') =>
    isFocused && !!ownValue(assetRegistry, slug) && !ownValue(assetSettingMap, slug)?.visible;

  // Stays the same object while its fields are equal. A changed field makes a new query, which
  // restarts the effect; `refreshCount` is there for that alone.
  const query = useSameFields({
    address,
    chainSlug,
    nativeTokenSlug,
    tokenSlug: otherTokenSlug,
    mustShowToken: mustShow(otherTokenSlug),
    mustShowNative: mustShow(nativeTokenSlug),
    isSubscribing,
    isActive,
    isFocused,
    refreshCount,
  });
  const [answer, setAnswer] = useState<Answer>({ balances: noAnswer });

  // The engine forgets its subscriptions when it restarts. Until it answers again the old amounts stay.
  const enginePage = useEnginePage();
  const isAskable = address !== '' && chainSlug !== '';
  useEffect(() => {
    if (!isAskable || !isActive || !enginePage) return undefined;
    // The functional update lets changes in quick succession add up. The first change of a new
    // query starts from `noAnswer` with the previous native balance.
    return followFreeBalances(query, (change) =>
      setAnswer((old) => ({ query, balances: { ...balancesOf(old, query), ...change } })),
    );
  }, [isAskable, isActive, enginePage, query]);

  const common = { refreshBalance: () => setRefreshCount((count) => count + 1), nativeTokenSlug, chainInfo };
  if (isAskable && !isActive) {
    // An unknown token adds nothing to the list. On an inactive kusama this gives "KSM" and the
    // text "Please enable KSM on Kusama".
    const symbols = [nativeTokenSlug, otherTokenSlug].flatMap(
      (slug) => ownValue(assetRegistry, slug ?? '')?.symbol ?? [],
    );
    const error = i18n.formatString(i18n.message.enableTokenOnChain, symbols.join(', '), chainInfo?.name ?? '');
    return { ...common, nativeTokenBalance: noBalance, tokenBalance: noBalance, isLoading: false, error };
  }
  const { hasFailed, ...balances } = balancesOf(answer, query);
  return { ...common, ...balances, error: hasFailed ? 'Unable to get balance. Please re-enable the network' : null };
}
