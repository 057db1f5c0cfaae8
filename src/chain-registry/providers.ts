import { ownValue } from '@/base/ownValue';
import { _isCustomProvider } from './keys';
import type { ChainInfo, ChainInfoWithState, ChainState } from './types';
import { _ChainStatus } from './types';

const isLightClient = (endpoint: string) => endpoint.startsWith('light');

/**
 * One of the listed endpoints, each as likely as the others. The light client and endpoints that the user added
 * are never drawn; both texts are empty when nothing else is left.
 */
export function randomizeProvider(
  providers: Record<string, string>,
  excludedKeys: readonly string[] = [],
): { providerKey: string; providerValue: string } {
  const candidates = Object.entries(providers).filter(
    ([key, endpoint]) => !isLightClient(endpoint) && !_isCustomProvider(key) && !excludedKeys.includes(key),
  );
  const [providerKey, providerValue] = candidates[Math.floor(Math.random() * candidates.length)] ?? ['', ''];
  return { providerKey, providerValue };
}

/** With no listed endpoint left, the user's own keeps the chain connected, else the light client. */
function chooseProvider(providers: Record<string, string>): string {
  const { providerKey } = randomizeProvider(providers);
  return providerKey || (Object.keys(providers).find(_isCustomProvider) ?? Object.keys(providers)[0] ?? '');
}

/** The listed endpoints in their new order; light-client and user-added ones outlive the list. */
function mergeProviders(stored: Record<string, string>, listed: Record<string, string>): Record<string, string> {
  const kept = Object.entries(stored).filter(([key, endpoint]) => isLightClient(endpoint) || _isCustomProvider(key));
  return { ...listed, ...Object.fromEntries(kept) };
}

/**
 * Brings stored chains up to date with a newly fetched list. It changes the given records in place, never adds or
 * removes a chain, and takes over endpoints, status and extra information only.
 */
export function updateLatestChainInfo(
  stored: { chainInfoMap: Record<string, ChainInfo>; chainStateMap: Record<string, ChainState> },
  latestChains: readonly ChainInfo[],
): { storedChainInfoList: ChainInfoWithState[]; needUpdateChainApiList: ChainInfo[] } {
  const storedChainInfoList: ChainInfoWithState[] = [];
  const needUpdateChainApiList: ChainInfo[] = [];

  for (const latest of latestChains) {
    const chain = ownValue(stored.chainInfoMap, latest.slug);
    const state = ownValue(stored.chainStateMap, latest.slug);
    if (!chain) continue;

    if (state) {
      const endpointInUse = chain.providers[state.currentProvider];
      chain.providers = mergeProviders(chain.providers, latest.providers);
      // A key may get a new endpoint while the old one lives on under another key: the connection then stays.
      const isEndpointLeft =
        Object.hasOwn(chain.providers, state.currentProvider) &&
        Object.values(chain.providers).some((endpoint) => endpoint === endpointInUse);
      if (chain.chainStatus === _ChainStatus.ACTIVE && !isEndpointLeft) {
        state.currentProvider = chooseProvider(chain.providers);
        if (state.active) needUpdateChainApiList.push(chain);
      }
    }

    chain.extraInfo = latest.extraInfo;
    chain.chainStatus = Object.keys(chain.providers).length > 0 ? latest.chainStatus : _ChainStatus.INACTIVE;
    storedChainInfoList.push({ ...chain, ...state });
  }

  return { storedChainInfoList, needUpdateChainApiList };
}
