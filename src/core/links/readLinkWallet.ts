import { ownValue } from '@/base/ownValue';
import { getGroupYieldPosition } from '@/core/positions/getGroupYieldPosition';
import type { RootState } from '@/core/store/store';
import type { LinkWallet } from './planLink';

/** Links open once the wallet is set up and no request waits for the user. */
export const isLinkGateOpen = ({ accountState, requestState }: RootState): boolean =>
  accountState.accounts.length > 0 && accountState.hasMasterPassword && !requestState.hasConfirmations;

export function readLinkWallet(state: RootState): LinkWallet {
  const { accountState, appState, chainStore } = state;
  return {
    isAppLocked: appState.isLocked,
    isGateOpen: isLinkGateOpen(state),
    isListEmpty: accountState.accounts.length === 0,
    hasNoAccount: accountState.isNoAccount,
    isAllAccount: accountState.isAllAccount,
    addresses: accountState.accounts.map(({ address }) => address),
    positionSlugs: getGroupYieldPosition(state).map(({ slug }) => slug),
    isChainInactive: (slug) =>
      ownValue(chainStore.chainInfoMap, slug) !== undefined && !ownValue(chainStore.chainStateMap, slug)?.active,
  };
}
