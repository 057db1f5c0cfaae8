/*
 * Answers the requests about networks, tokens, logos and definitions by tying message names to
 * functions kept elsewhere. Reads leave as feeds, and those of chains, states, tokens and token
 * settings are cut from one observable of the maps. Edits run the other way: a rule computes
 * complete new maps from the current ones, and the change method of networks takes the result.
 * Checks of a custom chain or token read the same maps without passing through that step.
 */
import type { Connections } from '../connections/connections';
import { constant, derive, later } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import { readBuyServices, readBuyTokens } from './buyServices';
import { withChangedChain, withNewChain, withoutChain, withSwitch } from './chainRules';
import { readAssetLogos, readChainLogos } from './logos';
import type { Metadata } from './metadata';
import type { NetworkMaps } from './networkMaps';
import type { Networks } from './networks';
import { withoutToken, withToken, withTokenSetting } from './tokenRules';
import { validateChain } from './validateChain';
import { validateToken } from './validateToken';

/** Chains and tokens start with the first of these requests, so that the engine is ready without waiting for the lists. */
export function createNetworkHandlers(
  networks: () => Networks,
  connections: () => Connections,
  metadata: Metadata,
  whenRead: () => Promise<void>,
) {
  // Wrapped in later, because calling networks() here would start the lists as soon as the
  // handlers are made.
  const maps = later(() => networks().maps);
  // The rule runs on the maps of this very moment, with no await between reading them and handing
  // over the result, so no other edit can slip in and be overwritten. Null from a rule means
  // refusal, and the request then resolves to false.
  const change = (rule: (now: NetworkMaps) => NetworkMaps | null): Promise<boolean> =>
    networks().change(rule(maps.get()));

  // Using satisfies checks names and requests against AreaHandlers, yet keeps the exact set of
  // keys in the returned type.
  return {
    'pri(chainService.subscribeChainInfoMap)': feed(derive(maps, ({ chainInfoMap }) => chainInfoMap)),
    'pri(chainService.subscribeChainStateMap)': feed(derive(maps, ({ chainStateMap }) => chainStateMap)),
    'pri(chainService.subscribeChainStatusMap)': feed(later(() => connections().statuses)),
    'pri(chainService.subscribeAssetRegistry)': feed(derive(maps, ({ assetRegistry }) => assetRegistry)),
    'pri(chainService.subscribeMultiChainAssetMap)': feed(later(() => constant(networks().groups))),
    'pri(chainService.subscribeXcmRefMap)': feed(
      later(() => networks().references),
      whenRead,
    ),
    'pri(assetSetting.getSubscription)': feed(derive(maps, ({ assetSettingMap }) => assetSettingMap)),
    'pri(settings.logo.chains.subscribe)': feed(later(() => constant(readChainLogos()))),
    'pri(settings.logo.assets.subscribe)': feed(
      later(() => constant(readAssetLogos(maps.get().assetRegistry, networks().groups))),
    ),
    'pri(buyService.tokens.subscribe)': feed(later(() => constant(readBuyTokens()))),
    'pri(buyService.services.subscribe)': feed(later(() => constant(readBuyServices()))),

    'pri(chainService.enableChain)': ({ chainSlug, enableTokens }) =>
      change((now) => withSwitch(now, chainSlug, true, enableTokens)),
    'pri(chainService.disableChain)': (slug) => change((now) => withSwitch(now, slug, false)),
    'pri(chainService.validateCustomChain)': (request) => validateChain(maps.get(), request),
    'pri(chainService.upsertChain)': (request) =>
      change((now) =>
        request.mode === 'insert'
          ? withNewChain(now, request.chainEditInfo, request.chainSpec)
          : withChangedChain(now, request.chainEditInfo),
      ),
    'pri(chainService.removeChain)': (slug) => change((now) => withoutChain(now, slug)),
    'pri(metadata.get)': (genesisHash) => metadata.find(genesisHash),

    'pri(assetSetting.update)': (request) => change((now) => withTokenSetting(now, request)),
    'pri(chainService.validateCustomAsset)': (request) => validateToken(maps.get(), connections(), request),
    'pri(chainService.upsertCustomAsset)': (asset) => change((now) => withToken(now, asset)),
    'pri(chainService.deleteCustomAsset)': (slug) => change((now) => withoutToken(now, slug)),
  } satisfies Partial<AreaHandlers>;
}
