/*
 * Checks the built-in tables of chains, tokens, groups and routes against one another, then the
 * live registry against them. The row lists below are taken once, in table order, and shared by
 * the tests, which only read them. Many checks collect the offending slugs and compare the result
 * with an empty list, so that a failure prints the culprits. The last block loads the live
 * registry and changes one of its records, to show that the built-in tables stay as they were.
 */
import {
  _DEFAULT_CHAINS,
  AssetLogoMap,
  AssetRefMap,
  ChainAssetMap,
  ChainInfoMap,
  ChainLogoMap,
  COMMON_ASSETS,
  COMMON_CHAIN_SLUGS,
  MultiChainAssetMap,
} from '.';
import { _getMultiChainAsset, _isNativeToken, _isXcmPathSupported } from './assets';
import { _getBlockExplorerFromChain, _getChainNativeTokenBasicInfo, _getChainNativeTokenSlug } from './chains';
import { _getOriginChainOfAsset, _parseAssetRefKey } from './keys';
import { loadLiveRegistry } from './liveRegistry';
import type { ChainInfo } from './types';
import { _ChainStatus } from './types';

const chains = Object.values(ChainInfoMap);
const assets = Object.values(ChainAssetMap);
const references = Object.values(AssetRefMap);
const groups = Object.values(MultiChainAssetMap);

describe('chains', () => {
  test('begin with those that people use most', () => {
    // Position counts here, not just presence: the first five rows must be these slugs in this
    // order.
    const slugs = ['polkadot', 'kusama', 'ethereum', 'binance', 'moonbeam'];
    expect(chains.slice(0, slugs.length).map(({ slug }) => slug)).toEqual(slugs);
  });

  test('keep the rules that their readers rely on', () => {
    for (const [key, chain] of Object.entries(ChainInfoMap)) {
      expect(key).toBe(chain.slug);
      // Letters, digits and underscores only. A hyphen separates the parts of a token slug, so in
      // "polkadot-NATIVE-DOT" the chain's part must end at the first one.
      expect(chain.slug).toMatch(/^\w+$/);
      expect(chain.icon).toBe(ChainLogoMap[key]);
      // A chain needs at least one of the two descriptions; `evmInfo` counts only where
      // `substrateInfo` is null.
      expect(chain.substrateInfo ?? chain.evmInfo).not.toBeNull();
      // Only a parachain has a relay chain.
      const { chainType, relaySlug } = chain.substrateInfo ?? {};
      // The compared value is the key itself, so a failure names the chain. A chain without
      // `substrateInfo` gives undefined for both fields and passes as "".
      expect(relaySlug && chainType !== 'PARACHAIN' ? key : '').toBe('');
    }
    const active = chains.filter(({ chainStatus }) => chainStatus === _ChainStatus.ACTIVE);
    // Only active chains must have an endpoint; an inactive or stopped one may have an empty
    // `providers`.
    expect(active.filter(({ providers }) => Object.keys(providers).length === 0)).toEqual([]);
    // An empty array vanishes in `flatMap`, so chains without a genesis hash are skipped instead
    // of adding undefined.
    const hashes = active.flatMap(({ substrateInfo }) => substrateInfo?.genesisHash ?? []);
    expect(hashes.filter((hash) => !/^0x[\da-f]{64}$/.test(hash))).toEqual([]);
    // A Set drops duplicates, so equal sizes prove that no two active chains share a hash.
    // WalletConnect ids name a chain by half of its hash, so a shared one would be ambiguous.
    expect(new Set(hashes).size).toBe(hashes.length);
  });

  test('hold the endpoints as written', () => {
    // These keys are also what a chain's state holds as `currentProvider`, so a renamed key would
    // no longer match a stored state.
    expect(Object.keys(ChainInfoMap.polkadot?.providers ?? {})).toEqual([
      'RadiumBlock',
      'Stakeworld',
      'Dwellir Tunisia',
      'IBP-GeoDNS1',
      'IBP-GeoDNS2',
      'Light Client',
      'BlockOps',
    ]);
    expect(ChainInfoMap.astar?.providers['Light Client']).toBe('light://substrate-connect/polkadot/astar');
    // The trailing space belongs to the key. The array form makes the matcher take the text as one
    // literal key and not parse it as a path.
    expect(ChainInfoMap.basilisk?.providers).toHaveProperty(['Basilisk ']);
    expect(Object.keys(ChainInfoMap.ethereum?.providers ?? {})).toEqual(['Infura']);
  });

  test('that people hold most lead to a block explorer', () => {
    const slugs = [...chains.slice(0, 14).map(({ slug }) => slug), 'moonriver', 'statemine', 'bifrost', 'vara_network'];
    expect(slugs.filter((slug) => !_getBlockExplorerFromChain(ChainInfoMap[slug]))).toEqual([]);
  });

  test('leave out what is known to the live registry only', () => {
    // "constructor" is no chain but a name that ordinary objects inherit, so a careless lookup
    // would return a function where undefined is due.
    for (const slug of ['bitcoin', 'btc_test', 'halvern', 'halvernDevelopment', 'constructor']) {
      expect(ChainInfoMap[slug]).toBeUndefined();
    }
  });
});

describe('references', () => {
  test('join listed tokens', () => {
    for (const [key, { srcAsset, destAsset, srcChain, destChain, path }] of Object.entries(AssetRefMap)) {
      expect(key).toBe(_parseAssetRefKey(srcAsset, destAsset));
      // An unlisted token gives undefined, which equals no chain slug, so this also proves that
      // both ends of the route are in the token table.
      expect([srcChain, destChain]).toEqual([
        ChainAssetMap[srcAsset]?.originChain,
        ChainAssetMap[destAsset]?.originChain,
      ]);
      // An XCM route must lead to another chain; a route within one chain has to use a different
      // path.
      expect(path === 'XCM' && srcChain === destChain).toBe(false);
    }
    const detours = references.flatMap(({ metadata }) => metadata?.['alternativeAsset'] ?? []);
    expect(detours.filter((slug) => !ChainAssetMap[slug])).toEqual([]);
  });

  // Direction matters: DOT goes both ways between Polkadot and Moonbeam, while KSM goes to
  // Moonriver but has no supported way back. The last pair stays on one chain, so it is not a
  // cross-chain transfer.
  test.each([
    ['polkadot-NATIVE-DOT', 'moonbeam-LOCAL-xcDOT', true],
    ['moonbeam-LOCAL-xcDOT', 'polkadot-NATIVE-DOT', true],
    ['kusama-NATIVE-KSM', 'moonriver-LOCAL-xcKSM', true],
    ['moonriver-LOCAL-xcKSM', 'kusama-NATIVE-KSM', false],
    ['hydradx_main-LOCAL-DOT', 'hydradx_main-NATIVE-HDX', false],
  ])('%s to %s is a cross-chain transfer: %s', (source, destination, isSupported) => {
    expect(_isXcmPathSupported(source, destination, AssetRefMap)).toBe(isSupported);
  });
});

describe('tokens and groups', () => {
  test('groups have a home that is listed, or none; only one is worth nothing', () => {
    // Groups whose `originChainAsset` is null, such as stablecoins, drop out here; the others must
    // name a listed token.
    const homes = groups.flatMap(({ originChainAsset }) => originChainAsset ?? []);
    expect(homes.filter((slug) => !ChainAssetMap[slug])).toEqual([]);
    expect(groups.filter(({ hasValue }) => !hasValue).map(({ slug }) => slug)).toEqual(['DEV-MoonbaseDev']);
  });

  test('tokens fit their chain and their group', () => {
    expect(assets.filter(({ slug, originChain }) => _getOriginChainOfAsset(slug) !== originChain)).toEqual([]);

    // A native token is described twice, in its own row and in its chain's record. Slug and
    // decimals must agree, or amounts would be scaled differently depending on which one is read.
    for (const { slug, originChain, decimals } of assets.filter(_isNativeToken)) {
      const chain = ChainInfoMap[originChain] as ChainInfo;
      expect([slug, decimals]).toEqual([
        _getChainNativeTokenSlug(chain),
        _getChainNativeTokenBasicInfo(chain).decimals,
      ]);
    }
    for (const { multiChainAsset, priceId } of assets.filter(_getMultiChainAsset)) {
      // A token whose group is not listed fails too: the lookup gives undefined, which differs
      // from a price id and from null.
      expect(MultiChainAssetMap[multiChainAsset ?? '']?.priceId).toBe(priceId);
    }
  });

  test('a row is filled in from its slug, chain and group', () => {
    // Compares the whole record, so an unexpected extra field with a value fails as well.
    // `assetId` stays text because a number of 38 digits would lose precision as a JavaScript
    // number.
    expect(ChainAssetMap['moonbeam-LOCAL-xcDOT']).toEqual({
      originChain: 'moonbeam',
      slug: 'moonbeam-LOCAL-xcDOT',
      name: 'Polkadot',
      symbol: 'xcDOT',
      decimals: 10,
      priceId: 'polkadot',
      minAmount: '1',
      assetType: 'LOCAL',
      metadata: {
        assetId: '42259045809535163221576417993425387648',
        assetType: 'ForeignAsset',
        contractAddress: '0xFfFFfFff1FcaCBd218EDc0EbA20Fc2308C778080',
      },
      multiChainAsset: 'DOT-Polkadot',
      hasValue: true,
      icon: expect.stringMatching(/\/assets\/chain-assets\/moonbeam-local-xcdot\.png$/) as string,
    });
  });

  test('logos: each chain by its slug, each token by its slug in lower case', () => {
    expect(ChainLogoMap.astarEvm).toMatch(/\/assets\/chains\/astarevm\.png$/);
    // Two slugs that differ only in case would share one logo key and make this list shorter than
    // the token list. The order must follow the token table, after "default".
    expect(Object.keys(AssetLogoMap)).toEqual(['default', ...assets.map(({ slug }) => slug.toLowerCase())]);
    expect(AssetLogoMap['polkadot-native-dot']).toBe(ChainAssetMap['polkadot-NATIVE-DOT']?.icon);
  });

  test('the well-known keys are in the tables', () => {
    expect(Object.values(COMMON_CHAIN_SLUGS).filter((slug) => !ChainInfoMap[slug])).toEqual([]);
    expect(Object.values(COMMON_ASSETS).filter((slug) => !ChainAssetMap[slug])).toEqual([]);
    expect(_DEFAULT_CHAINS).toEqual(['polkadot', 'kusama', 'ethereum']);
  });
});

describe('live registry', () => {
  test("adds the product's own chains and the tokens that this build shows", () => {
    const { chainInfoMap, assetRegistry, activeChains } = loadLiveRegistry();
    const shown = ['halvernDevelopment', 'ethereum', 'sepolia_ethereum', 'bitcoin', 'btc_test'];
    for (const slug of [...shown, 'halvern', 'polkadot', 'kusama']) {
      expect(chainInfoMap[slug]?.chainStatus).toBe('ACTIVE');
    }
    // Yields the symbols of one chain's tokens; tokens of other chains add an empty array and
    // disappear.
    const symbolsOn = (chain: string) =>
      Object.values(assetRegistry).flatMap(({ originChain, symbol }) => (originChain === chain ? symbol : []));
    for (const chain of ['ethereum', 'sepolia_ethereum']) {
      // Other tokens may be present and the order is free; only a missing symbol fails.
      expect(symbolsOn(chain)).toEqual(expect.arrayContaining(['ETH', 'USDC', 'USDT', 'ORVAerc20']));
    }
    expect(symbolsOn('halvernDevelopment')).toEqual(
      expect.arrayContaining(['HETH', 'HUSDC', 'HUSDT', 'HORVA', 'HBTC']),
    );
    expect(assetRegistry['halvernDevelopment-LOCAL-HBTC']).toMatchObject({ decimals: 8, metadata: { assetId: '1' } });
    expect(activeChains.filter((slug) => !chainInfoMap[slug])).toEqual([]);
  });

  test('is a copy: changes to it leave the built-in tables alone', () => {
    const { chainInfoMap } = loadLiveRegistry();
    const polkadot = chainInfoMap.polkadot;
    // Besides failing early, the throw narrows the type, so that the assignment below compiles.
    if (!polkadot) throw new Error('no polkadot');
    // If the live map held the built-in record itself, this would empty the built-in endpoints
    // too, and the check below would fail.
    polkadot.providers = {};
    expect(ChainInfoMap.polkadot?.providers).not.toEqual({});
  });
});
