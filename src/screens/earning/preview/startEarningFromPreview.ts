import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { ownValue } from '@/base/ownValue';
import { kvStore } from '@/core/kvStore';
import { STORED_LINK_KEY } from '@/core/links/followLink';
import { saveCurrentAccountAddress } from '@/core/messages/requests';
import { getFilteredAccount } from '@/core/navigation/getFilteredAccount';
import { resetToHome } from '@/core/navigation/useGoHome';
import { store } from '@/core/store/store';
import { waitForState } from '@/core/store/waitForState';
import { openLink } from '@/platform/links';
import { getStartEarningUrl } from './getStartEarningUrl';

async function openWithAccount(address: string, link: string): Promise<void> {
  try {
    await saveCurrentAccountAddress({ address });
  } catch {
    return;
  }
  // The form reads the account once, when it opens.
  await waitForState(({ accountState }) => accountState.currentAccount?.address === address);
  await openLink(link);
}

/** On to the form that joins the pool, with an account that fits its chain. Without one the link waits until there is one. */
export function startEarningFromPreview(slug: string, chain: string, target?: string): void {
  const { accountState, chainStore } = store.getState();
  const link = getStartEarningUrl(slug, target);
  if (accountState.isNoAccount) {
    kvStore.set(STORED_LINK_KEY, link);
    void openLink(link);
    return;
  }

  const chainInfo = ownValue(chainStore.chainInfoMap, chain);
  const accounts = chainInfo ? accountState.accounts.filter(getFilteredAccount(chainInfo)) : [];
  const [first, ...others] = accounts.map(({ address }) => address);
  if (!first) {
    kvStore.set(STORED_LINK_KEY, link);
    resetToHome();
  } else if ([first, ...others].includes(accountState.currentAccount?.address ?? '')) {
    void openLink(link);
  } else {
    void openWithAccount(others.length === 0 ? first : ALL_ACCOUNT_KEY, link);
  }
}
