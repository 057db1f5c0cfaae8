import { _getChainNativeTokenSlug } from '@/chain-registry/chains';
import { _isCustomChain } from '@/chain-registry/keys';
import {
  _AssetType,
  _ChainStatus,
  _CUSTOM_PREFIX,
  _SubstrateChainType,
  type ChainAsset,
  type ChainInfo,
} from '@/chain-registry/types';
import type { ChainEditInfo, ChainSpecInfo } from '@/core/messages/records/chains';
import { isShownAtFirst, type NetworkMaps } from './networkMaps';

// Each rule gives the maps after the change, or null when it cannot be made.

const without = <Row>(rows: Record<string, Row>, isGone: (slug: string) => boolean): Record<string, Row> =>
  Object.fromEntries(Object.entries(rows).filter(([slug]) => !isGone(slug)));

/** Switches a chain on or off; `showTokens` shows the tokens that belong to it from the start. */
export function withSwitch(maps: NetworkMaps, slug: string, active: boolean, showTokens = false): NetworkMaps | null {
  const state = Object.hasOwn(maps.chainStateMap, slug) ? maps.chainStateMap[slug] : undefined;
  if (!state) return null;
  const shown = showTokens
    ? Object.values(maps.assetRegistry).filter((asset) => asset.originChain === slug && isShownAtFirst(asset))
    : [];
  return {
    ...maps,
    chainStateMap: { ...maps.chainStateMap, [slug]: { ...state, active } },
    assetSettingMap: {
      ...maps.assetSettingMap,
      ...Object.fromEntries(shown.map((asset) => [asset.slug, { visible: true }])),
    },
  };
}

/** What identifies a network, whatever it is called: one of these. */
export interface NetworkIdentity extends Partial<Pick<ChainSpecInfo, 'evmChainId' | 'genesisHash'>> {
  bitcoinNetwork?: string;
}

export function isNetwork(chain: ChainInfo, { evmChainId, genesisHash, bitcoinNetwork }: NetworkIdentity): boolean {
  if (bitcoinNetwork) return chain.bitcoinInfo?.bitcoinNetwork === bitcoinNetwork;
  if (genesisHash) return chain.substrateInfo?.genesisHash === genesisHash;
  return !!evmChainId && chain.evmInfo?.evmChainId === evmChainId;
}

export const findKnownChain = ({ chainInfoMap }: NetworkMaps, identity: NetworkIdentity): ChainInfo | undefined =>
  Object.values(chainInfoMap).find((chain) => isNetwork(chain, identity));

/** A slug of the name's letters and digits that no other chain has. */
function newSlug({ chainInfoMap }: NetworkMaps, name: string): string {
  const base = `${_CUSTOM_PREFIX}${name.replace(/[^a-z\d]+/gi, '_').replace(/^_|_$/g, '') || 'network'}`;
  const free = (count: number): string => {
    const slug = count === 0 ? base : `${base}_${count}`;
    return Object.hasOwn(chainInfoMap, slug) ? free(count + 1) : slug;
  };
  return free(0);
}

function makeChain(slug: string, edit: ChainEditInfo, spec: ChainSpecInfo): ChainInfo {
  const { name = '', symbol = '', providers, blockExplorer, crowdloanUrl } = edit;
  const { decimals, existentialDeposit, genesisHash, addressPrefix, paraId, evmChainId } = spec;
  const isEvm = edit.chainType === 'EVM';
  return {
    slug,
    name,
    isTestnet: false,
    chainStatus: _ChainStatus.ACTIVE,
    icon: '',
    providers,
    evmInfo: isEvm
      ? {
          evmChainId: evmChainId ?? 0,
          blockExplorer: blockExplorer || null,
          existentialDeposit: '0',
          symbol,
          decimals,
          supportSmartContract: [_AssetType.ERC20, _AssetType.ERC721],
          abiExplorer: null,
        }
      : null,
    substrateInfo: isEvm
      ? null
      : {
          relaySlug: null,
          paraId: paraId || null,
          genesisHash,
          addressPrefix,
          chainType: paraId ? _SubstrateChainType.PARACHAIN : _SubstrateChainType.RELAYCHAIN,
          crowdloanUrl: crowdloanUrl || null,
          blockExplorer: blockExplorer || null,
          existentialDeposit,
          symbol,
          decimals,
          hasNativeNft: false,
          supportStaking: false,
          supportSmartContract: null,
          crowdloanParaId: null,
          crowdloanFunds: [],
        },
    extraInfo: null,
  };
}

/** Adds a network with its own token and switches it on. */
export function withNewChain(maps: NetworkMaps, edit: ChainEditInfo, spec: ChainSpecInfo): NetworkMaps | null {
  const isComplete = edit.symbol && (edit.chainType === 'EVM' ? spec.evmChainId : spec.genesisHash);
  if (!isComplete || !Object.hasOwn(edit.providers, edit.currentProvider) || findKnownChain(maps, spec)) return null;
  const chain = makeChain(newSlug(maps, edit.name ?? ''), edit, spec);
  const { slug } = chain;
  const token: ChainAsset = {
    originChain: slug,
    slug: _getChainNativeTokenSlug(chain),
    name: edit.name ?? '',
    symbol: edit.symbol ?? '',
    decimals: spec.decimals,
    priceId: edit.priceId || null,
    minAmount: spec.existentialDeposit,
    assetType: _AssetType.NATIVE,
    metadata: null,
    multiChainAsset: null,
    hasValue: true,
    icon: '',
  };
  return {
    chainInfoMap: { ...maps.chainInfoMap, [slug]: chain },
    chainStateMap: { ...maps.chainStateMap, [slug]: { slug, active: true, currentProvider: edit.currentProvider } },
    assetRegistry: { ...maps.assetRegistry, [token.slug]: token },
    assetSettingMap: { ...maps.assetSettingMap, [token.slug]: { visible: true } },
  };
}

/** An absent text keeps the old value, an empty one clears it. */
const edited = (text: string | undefined, old: string | null) => (text === undefined ? old : text || null);

/** Changes a network. Its symbol stays: the keys of its tokens are made of it. */
export function withChangedChain(maps: NetworkMaps, edit: ChainEditInfo): NetworkMaps | null {
  const { slug, currentProvider } = edit;
  const [chain, state] = [maps.chainInfoMap[slug], maps.chainStateMap[slug]];
  if (!chain || !state) return null;
  const providers = edit.providers ?? chain.providers;
  if (!Object.hasOwn(providers, currentProvider)) return null;
  const { evmInfo, substrateInfo, bitcoinInfo } = chain;
  const changed: ChainInfo = {
    ...chain,
    name: edit.name || chain.name,
    providers,
    evmInfo: evmInfo && { ...evmInfo, blockExplorer: edited(edit.blockExplorer, evmInfo.blockExplorer) },
    substrateInfo: substrateInfo && {
      ...substrateInfo,
      blockExplorer: edited(edit.blockExplorer, substrateInfo.blockExplorer),
      crowdloanUrl: edited(edit.crowdloanUrl, substrateInfo.crowdloanUrl),
    },
    ...(bitcoinInfo && {
      bitcoinInfo: { ...bitcoinInfo, blockExplorer: edited(edit.blockExplorer, bitcoinInfo.blockExplorer ?? null) },
    }),
  };
  const token = maps.assetRegistry[_getChainNativeTokenSlug(chain)];
  return {
    ...maps,
    chainInfoMap: { ...maps.chainInfoMap, [slug]: changed },
    chainStateMap: { ...maps.chainStateMap, [slug]: { ...state, currentProvider } },
    assetRegistry:
      token && edit.priceId !== undefined
        ? { ...maps.assetRegistry, [token.slug]: { ...token, priceId: edit.priceId || null } }
        : maps.assetRegistry,
  };
}

/** Removes a network that the user has added and switched off, and its tokens. */
export function withoutChain(maps: NetworkMaps, slug: string): NetworkMaps | null {
  const state = maps.chainStateMap[slug];
  if (!slug || !_isCustomChain(slug) || !state || state.active) return null;
  const isToken = (token: string) => maps.assetRegistry[token]?.originChain === slug;
  return {
    chainInfoMap: without(maps.chainInfoMap, (other) => other === slug),
    chainStateMap: without(maps.chainStateMap, (other) => other === slug),
    assetRegistry: without(maps.assetRegistry, isToken),
    assetSettingMap: without(maps.assetSettingMap, isToken),
  };
}
