import { _isAssetAutoEnable, _isNativeToken } from '@/chain-registry/assets';
import type { LiveRegistry } from '@/chain-registry/liveRegistry';
import { randomizeProvider, updateLatestChainInfo } from '@/chain-registry/providers';
import type {
  AssetRegistry,
  AssetSettingMap,
  ChainAsset,
  ChainInfo,
  ChainInfoMap,
  ChainStateMap,
} from '@/chain-registry/types';

/** What the user can change of chains and tokens. Records are never changed in place. */
export interface NetworkMaps {
  chainInfoMap: ChainInfoMap;
  chainStateMap: ChainStateMap;
  assetRegistry: AssetRegistry;
  assetSettingMap: AssetSettingMap;
}

/** The tokens that a chain shows when it is switched on. */
export const isShownAtFirst = (asset: ChainAsset): boolean => _isNativeToken(asset) || _isAssetAutoEnable(asset);

/** The maps of a user who has changed nothing. Each start picks other endpoints, so that their load is shared. */
export function listedMaps({ chainInfoMap, assetRegistry, activeChains }: LiveRegistry): NetworkMaps {
  const active = new Set(activeChains);
  const states = Object.values(chainInfoMap).map(({ slug, providers }) => ({
    slug,
    active: active.has(slug),
    currentProvider: randomizeProvider(providers).providerKey || (Object.keys(providers)[0] ?? ''),
  }));
  const shown = Object.values(assetRegistry).filter((asset) => active.has(asset.originChain) && isShownAtFirst(asset));
  return {
    chainInfoMap,
    chainStateMap: Object.fromEntries(states.map((state) => [state.slug, state])),
    assetRegistry,
    assetSettingMap: Object.fromEntries(shown.map(({ slug }) => [slug, { visible: true }])),
  };
}

/** Fills in, by chain slug, the least that an account must keep, where the lists don't know it. */
export function withLeastBalances(maps: NetworkMaps, leastBalances: Record<string, string>): NetworkMaps {
  const chainInfoMap = { ...maps.chainInfoMap };
  const assetRegistry = { ...maps.assetRegistry };
  for (const [slug, existentialDeposit] of Object.entries(leastBalances)) {
    const chain = chainInfoMap[slug];
    if (chain?.substrateInfo?.existentialDeposit !== null) continue;
    chainInfoMap[slug] = { ...chain, substrateInfo: { ...chain.substrateInfo, existentialDeposit } };
    const coinSlug = `${slug}-NATIVE-${chain.substrateInfo.symbol}`;
    const coin = assetRegistry[coinSlug];
    if (coin) assetRegistry[coinSlug] = { ...coin, minAmount: coin.minAmount ?? existentialDeposit };
  }
  return { ...maps, chainInfoMap, assetRegistry };
}

const changedIn = <Row>(now: Record<string, Row>, listed: Record<string, Row>): Record<string, Row> =>
  Object.fromEntries(Object.entries(now).filter(([slug, row]) => listed[slug] !== row));

/** What has to be stored: the records that are not the listed ones. */
export const userChanges = (now: NetworkMaps, listed: NetworkMaps): NetworkMaps => ({
  chainInfoMap: changedIn(now.chainInfoMap, listed.chainInfoMap),
  chainStateMap: changedIn(now.chainStateMap, listed.chainStateMap),
  assetRegistry: changedIn(now.assetRegistry, listed.assetRegistry),
  assetSettingMap: changedIn(now.assetSettingMap, listed.assetSettingMap),
});

/** Brings the maps up to date with a newer list of chains. A chain in which nothing is new keeps its record. */
export function withNewerList(maps: NetworkMaps, latest: readonly ChainInfo[]): NetworkMaps {
  const slugs = latest.map(({ slug }) => slug).filter((slug) => Object.hasOwn(maps.chainInfoMap, slug));
  const copy = <Row extends object>(rows: Record<string, Row>): Record<string, Row> =>
    Object.fromEntries(slugs.flatMap((slug) => (rows[slug] ? [[slug, { ...rows[slug] }]] : [])));
  const updated = { chainInfoMap: copy(maps.chainInfoMap), chainStateMap: copy(maps.chainStateMap) };
  updateLatestChainInfo(updated, latest);

  const merge = <Row>(rows: Record<string, Row>, news: Record<string, Row>): Record<string, Row> => {
    const changed = Object.entries(news).filter(([slug, row]) => JSON.stringify(row) !== JSON.stringify(rows[slug]));
    return changed.length > 0 ? { ...rows, ...Object.fromEntries(changed) } : rows;
  };
  const chainInfoMap = merge(maps.chainInfoMap, updated.chainInfoMap);
  const chainStateMap = merge(maps.chainStateMap, updated.chainStateMap);
  const isSame = chainInfoMap === maps.chainInfoMap && chainStateMap === maps.chainStateMap;
  return isSame ? maps : { ...maps, chainInfoMap, chainStateMap };
}

/** The listed maps with the user's changes. A chain that was changed before the list became newer is brought up to date. */
export function withUserChanges(listed: NetworkMaps, stored: Partial<NetworkMaps>): NetworkMaps {
  const maps: NetworkMaps = {
    chainInfoMap: { ...listed.chainInfoMap, ...stored.chainInfoMap },
    chainStateMap: { ...listed.chainStateMap, ...stored.chainStateMap },
    assetRegistry: { ...listed.assetRegistry, ...stored.assetRegistry },
    assetSettingMap: { ...listed.assetSettingMap, ...stored.assetSettingMap },
  };
  const changed = Object.keys({ ...stored.chainInfoMap, ...stored.chainStateMap });
  return withNewerList(
    maps,
    changed.flatMap((slug) => listed.chainInfoMap[slug] ?? []),
  );
}
