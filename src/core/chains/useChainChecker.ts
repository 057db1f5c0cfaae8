import { useEffect, useRef } from 'react';
import { ownValue } from '@/base/ownValue';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import { enableChain } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';

/** Reports whether a chain is switched on, and switches one on; then a toast says when it is connected. */
export function useChainChecker(isShowingToasts = true) {
  const { chainInfoMap, chainStateMap, chainStatusMap } = useAppSelector(({ chainStore }) => chainStore);
  /** The chain that was switched on last and is not connected yet. */
  const pendingSlug = useRef('');

  const checkChainConnected = (slug: string): boolean => ownValue(chainStateMap, slug)?.active === true;

  useEffect(() => {
    const slug = pendingSlug.current;
    // The status can still be that from before the chain was switched off.
    const isConnected =
      ownValue(chainStateMap, slug)?.active &&
      ownValue(chainStatusMap, slug)?.connectionStatus === _ChainConnectionStatus.CONNECTED;
    if (!isConnected) return;
    pendingSlug.current = '';
    const { name = '' } = ownValue(chainInfoMap, slug) ?? {};
    if (isShowingToasts) toast.show(i18n.formatString(i18n.common.chainConnected, name), { type: 'success' });
  }, [chainInfoMap, chainStateMap, chainStatusMap, isShowingToasts]);

  const turnOnChain = (slug: string): void => {
    pendingSlug.current = slug;
    enableChain(slug, false).then(
      () => isShowingToasts && toast.show(i18n.common.connecting, { type: 'warning' }),
      () => undefined,
    );
  };

  return { turnOnChain, checkChainConnected };
}
