import { CommonActions } from '@react-navigation/native';
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { kvStore } from '@/core/kvStore';
import { enableChain, saveCurrentAccountAddress, updateAssetSetting } from '@/core/messages/requests';
import { navigationRef } from '@/core/navigation/navigationRef';
import { store } from '@/core/store/store';
import { isFreePreview, isHeld, planLink } from './planLink';
import { readLink } from './readLink';
import { readLinkWallet } from './readLinkWallet';
import { resolveRoute } from './resolveRoute';

/** `CreateAccount` opens the link that waits here for an account. */
export const STORED_LINK_KEY = 'storedDeeplink';

const readWallet = () => readLinkWallet(store.getState());

/** Shows the screen that the link names, after the wallet is ready for it. Nothing happens when that fails. */
export async function followLink(url: string): Promise<void> {
  const link = readLink(url);
  const plan = planLink(link, readWallet());
  if (plan.type === 'drop') return;
  if (plan.type === 'goHome') {
    openRoute('quillet://home');
    return;
  }

  if (plan.address) saveCurrentAccountAddress({ address: plan.address }).catch(() => undefined);
  try {
    if (plan.needsAllAccounts) await saveCurrentAccountAddress({ address: ALL_ACCOUNT_KEY });
    if (plan.inactiveChain) {
      const { slug, tokenSlug } = plan.inactiveChain;
      await enableChain(slug);
      if (tokenSlug)
        await updateAssetSetting({ tokenSlug, assetSetting: { visible: true }, autoEnableNativeToken: true });
      // The app may have been locked while the engine was at work.
      const wallet = readWallet();
      if (isHeld(wallet) && !isFreePreview(link, wallet)) return;
    }
  } catch {
    return;
  }
  if (plan.isArrival) kvStore.delete(STORED_LINK_KEY);
  openRoute(plan.url);
}

function openRoute(url: string): void {
  const target = resolveRoute(url);
  if (!target || !navigationRef.isReady()) return;
  const open = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  // The way back to a screen beneath the lock would take the lock away. After the unlock it may: its screen is leaving.
  if (readWallet().isAppLocked && open.includes('Login') && open.includes(target.name)) return;
  navigationRef.dispatch(CommonActions.navigate(target.name, target.params));
}
