/*
 * Tests grouping and balance computation together on one small set of assets. The groups that
 * getTokenGroup makes with everything visible are fed to getAccountBalance through `compute`, so a
 * change in grouping or sorting can also break the balance tests. Expected amounts are written as
 * texts, which keeps BigNumber objects out of the comparisons.
 */
import type {
  AssetRegistry,
  AssetSettingMap,
  ChainAsset,
  ChainInfo,
  ChainInfoMap,
  ChainStateMap,
  MultiChainAsset,
  MultiChainAssetMap,
} from '@/chain-registry/types';
import type { BalanceItem } from '@/core/messages/records/balances';
import { getAccountBalance } from './getAccountBalance';
import { getTokenGroup } from './getTokenGroup';
import type { TokenBalanceInfo } from './records';

/**
 * Chain, type and symbol are read from the slug: "base-ERC20-ETH" gives "base", "ERC20" and "ETH".
 * All assets have 2 decimals, so a balance of "125" is 1.25 tokens; `rest` can override any field.
 */
const asset = (slug: string, multiChainAsset: string | null, priceId: string | null, rest?: Partial<ChainAsset>) => {
  const [originChain, assetType, symbol] = slug.split('-');
  const record = {
    slug,
    originChain,
    assetType,
    symbol,
    multiChainAsset,
    priceId,
    decimals: 2,
    hasValue: true,
    ...rest,
  };
  return [slug, record as ChainAsset];
};

const ETH = 'ethereum-NATIVE-ETH';
const BASE_ETH = 'base-ERC20-ETH';
const DOT = 'polkadot-NATIVE-DOT';
const KSM = 'kusama-NATIVE-KSM';
const USDC = 'ethereum-ERC20-USDC';
/**
 * Gets the price id "eth" below but no value, which shows that hasValue overrules a price id.
 */
const TEST = 'sepolia-NATIVE-TEST';
const FREE = 'ethereum-ERC20-FREE';
const NFT = 'ethereum-ERC721-APES';
/**
 * BASE_ETH stands before ETH, and KSM before DOT, so the expected order can't come from the
 * registry's own order.
 */
const assets: AssetRegistry = Object.fromEntries([
  asset(BASE_ETH, 'ETH-Ethereum', 'eth'),
  asset(ETH, 'ETH-Ethereum', 'eth'),
  asset(USDC, null, 'usdc'),
  asset(TEST, null, 'eth', { hasValue: false }),
  asset(FREE, null, null),
  asset(NFT, null, null),
  asset(KSM, 'KSM-Kusama', 'ksm'),
  asset(DOT, 'DOT-Polkadot', 'dot'),
]);
const multiChainAssets: MultiChainAssetMap = Object.fromEntries(
  ['ETH-Ethereum', 'KSM-Kusama', 'DOT-Polkadot'].map((slug) => {
    // The first three letters serve as symbol and, in lower case, as price id: "KSM-Kusama" gives
    // "KSM" and "ksm".
    const symbol = slug.slice(0, 3);
    return [slug, { slug, symbol, priceId: symbol.toLowerCase() } as MultiChainAsset];
  }),
);
/**
 * Only this chain has a name; tokens on the others fall back to the chain slug.
 */
const chains: ChainInfoMap = { ethereum: { name: 'Ethereum' } as ChainInfo };

const allVisible: AssetSettingMap = Object.fromEntries(Object.keys(assets).map((slug) => [slug, { visible: true }]));
const chainState = (slug: string, active: boolean) => [slug, { slug, active, currentProvider: '' }];
const allActive: ChainStateMap = Object.fromEntries(
  ['ethereum', 'base', 'polkadot', 'kusama', 'sepolia'].map((slug) => chainState(slug, true)),
);

test('groups: Polkadot and Kusama first, then by name; native tokens first within', () => {
  // The NFT collection is visible and its chain active, yet it is absent because it isn't
  // fungible. `toEqual` ignores the order of keys, so it is the two arrays that check the sorting.
  expect(getTokenGroup(assets, allVisible, allActive)).toEqual({
    tokenGroupMap: {
      'DOT-Polkadot': [DOT],
      'KSM-Kusama': [KSM],
      'ETH-Ethereum': [ETH, BASE_ETH],
      [FREE]: [FREE],
      [USDC]: [USDC],
      [TEST]: [TEST],
    },
    sortedTokenGroups: ['DOT-Polkadot', 'KSM-Kusama', 'ETH-Ethereum', FREE, USDC, TEST],
    sortedTokenSlugs: [DOT, KSM, ETH, BASE_ETH, FREE, USDC, TEST],
  });
});

test('a token is listed when the user wants to see it and its chain is on', () => {
  // DOT is switched off and USDC has no setting at all; both must be hidden. Likewise, one chain
  // below is inactive and another has no state.
  const settings: AssetSettingMap = { ...allVisible, [DOT]: { visible: false } };
  delete settings[USDC];
  const states = { ...allActive, ...Object.fromEntries([chainState('sepolia', false)]) };
  delete states['kusama'];
  // DOT and USDC drop out by their settings, TEST and KSM by their chains.
  expect(getTokenGroup(assets, settings, states).sortedTokenSlugs).toEqual([ETH, BASE_ETH, FREE]);
});

const { tokenGroupMap } = getTokenGroup(assets, allVisible, allActive);
const currency = { label: 'Euro', symbol: '€', isPrefix: true };
type Amounts = Partial<Omit<BalanceItem, 'address' | 'tokenSlug'>>;

/**
 * Today's prices are fixed at 2000, 1 and 4; only yesterday's can be varied. KSM has no price in
 * either map.
 */
function compute(amounts: Record<string, Amounts>, isShowZero = false, pastPrices = { eth: 1900, usdc: 1, dot: 5 }) {
  // The given fields come last and replace the defaults, so `{}` stands for a balance that was
  // received and is zero.
  const items = Object.entries(amounts).map(([tokenSlug, amount]): [string, BalanceItem] => [
    tokenSlug,
    { address: 'me', tokenSlug, state: 'ready', free: '0', locked: '0', ...amount },
  ]);
  return getAccountBalance(
    'me',
    tokenGroupMap,
    { me: Object.fromEntries(items) },
    { eth: 2000, usdc: 1, dot: 4 },
    pastPrices,
    assets,
    multiChainAssets,
    chains,
    isShowZero,
    currency,
  );
}

/** "1.5 = 3000 (2850)": amount, its value, and its value of yesterday. */
const describeBalance = ({ total }: TokenBalanceInfo) =>
  `${total.value.toFixed()} = ${total.convertedValue.toFixed()} (${total.pastConvertedValue.toFixed()})`;
const describeAll = (balances: Record<string, TokenBalanceInfo>) =>
  Object.fromEntries(Object.entries(balances).map(([key, balance]) => [key, describeBalance(balance)]));

test('balances by token and by group, and the value of it all', () => {
  // USDC has the state "error" but an amount, so it is listed and counted like a known balance.
  const { tokenBalanceMap, tokenGroupBalanceMap, totalBalanceInfo } = compute({
    [ETH]: { free: '100', locked: '25', substrateInfo: { reserved: '5', miscFrozen: '' } },
    [BASE_ETH]: { free: '25', substrateInfo: { reserved: '20' } },
    [USDC]: { free: '25000', state: 'error' },
    [TEST]: { free: '900' },
    [FREE]: { free: '7' },
  });
  // ETH is (100 + 25) / 100 = 1.25, worth 2500 at 2000 and 2375 at 1900. TEST and FREE have
  // amounts but no price, so their values are 0.
  expect(describeAll(tokenBalanceMap)).toEqual({
    [ETH]: '1.25 = 2500 (2375)',
    [BASE_ETH]: '0.25 = 500 (475)',
    [USDC]: '250 = 250 (250)',
    [TEST]: '9 = 0 (0)',
    [FREE]: '0.07 = 0 (0)',
  });
  // The ETH group adds 1.25 and 0.25, and likewise 2500 + 500 and 2375 + 475.
  expect(describeAll(tokenGroupBalanceMap)).toEqual({
    'ETH-Ethereum': '1.5 = 3000 (2850)',
    [USDC]: '250 = 250 (250)',
    [TEST]: '9 = 0 (0)',
    [FREE]: '0.07 = 0 (0)',
  });
  // The chain is Ethereum because the native token is sorted first in its group. `reserved` is
  // 0.05 + 0.2.
  expect(tokenGroupBalanceMap['ETH-Ethereum']).toMatchObject({
    symbol: 'ETH',
    logoKey: 'eth',
    chain: 'ethereum',
    chainDisplayName: 'Ethereum',
    priceValue: 2000,
    priceChangeStatus: 'increase',
    reserved: '0.25',
    currency,
  });
  // ETH's miscFrozen is an empty text and BASE_ETH has none, so the key must not appear.
  expect(tokenGroupBalanceMap['ETH-Ethereum']).not.toHaveProperty('miscFrozen');
  expect(tokenBalanceMap[TEST]).toMatchObject({ isTestnet: true, priceValue: 0 });

  const { convertedValue, change } = totalBalanceInfo;
  // Now 3000 + 250, yesterday 2850 + 250 = 3100; the difference of 150 is 4.84 percent of 3100.
  expect([convertedValue.toFixed(), change.value.toFixed(), change.percent.toFixed(2), change.status]).toEqual([
    '3250',
    '150',
    '4.84',
    'increase',
  ]);
});

// Each row gives the balances, then the keys listed without zero balances, then those listed with
// them. An unreachable ETH is listed in both cases, and its group with it, while the empty
// BASE_ETH beside it needs the setting. A pending balance is left out at first even though it has
// an amount.
test.each<[string, Record<string, Amounts>, string[], string[]]>([
  ['nothing', {}, [], []],
  ['a balance that is still loading', { [DOT]: { state: 'pending', free: '5' } }, [], [DOT, 'DOT-Polkadot']],
  [
    'a chain that cannot be reached',
    { [ETH]: { state: 'error' }, [BASE_ETH]: {} },
    [ETH, 'ETH-Ethereum'],
    [ETH, BASE_ETH, 'ETH-Ethereum'],
  ],
  [
    'an empty token beside one that is still loading',
    { [ETH]: { state: 'pending' }, [BASE_ETH]: {} },
    [],
    [ETH, BASE_ETH, 'ETH-Ethereum'],
  ],
  ['an empty balance', { [DOT]: {} }, [], [DOT, 'DOT-Polkadot']],
  ['a balance that the chain cannot report', { [DOT]: { state: 'not_support', free: '5' } }, [], []],
  [
    'an empty token of a group',
    { [ETH]: { free: '1' }, [BASE_ETH]: {} },
    [ETH, 'ETH-Ethereum'],
    [ETH, BASE_ETH, 'ETH-Ethereum'],
  ],
])('what is listed of %s, without and with zero balances', (_, amounts, usually, withZeros) => {
  const keys = (isShowZero: boolean) => {
    const { tokenBalanceMap, tokenGroupBalanceMap } = compute(amounts, isShowZero);
    // Token slugs come before group keys; the expected arrays follow that order.
    return [...Object.keys(tokenBalanceMap), ...Object.keys(tokenGroupBalanceMap)];
  };
  expect([keys(false), keys(true)]).toEqual([usually, withZeros]);
});

// Each row ends with the slugs that must be unknown, tokens before groups, and whether the total
// is. TEST appears twice because its group key is its own slug. Its silence leaves the total known
// beside an empty ETH, but not when it is alone: then no balance is known at all.
test.each<[string, Record<string, Amounts>, string[], boolean]>([
  ['nothing heard yet', { [ETH]: { state: 'pending' } }, [ETH, 'ETH-Ethereum'], true],
  ['a silent chain', { [ETH]: { state: 'error' }, [BASE_ETH]: {} }, [ETH, 'ETH-Ethereum'], true],
  ['a silent chain beside coins', { [ETH]: { state: 'error' }, [BASE_ETH]: { free: '1' } }, [ETH], false],
  ['a sum of which a part is known', { [ETH]: { state: 'pending', free: '1' } }, [], false],
  ['a test token', { [TEST]: { state: 'error' }, [ETH]: {} }, [TEST, TEST], false],
  ['test tokens alone', { [TEST]: { state: 'error' } }, [TEST, TEST], true],
  ['an empty account', { [ETH]: {}, [DOT]: { state: 'cached' } }, [], false],
])('what is unknown, with %s', (_, amounts, expected, isTotalUnknown) => {
  const { tokenBalanceMap, tokenGroupBalanceMap, totalBalanceInfo } = compute(amounts, true);
  const unknown = [...Object.values(tokenBalanceMap), ...Object.values(tokenGroupBalanceMap)].filter(
    ({ isUnknown }) => isUnknown,
  );
  expect(unknown.map(({ slug }) => slug)).toEqual(expected);
  expect(totalBalanceInfo.isUnknown).toBe(isTotalUnknown);
  // Listing must not affect the total: a pending ETH is hidden in this call, and the total is
  // still unknown.
  expect(compute(amounts).totalBalanceInfo.isUnknown).toBe(isTotalUnknown);
});

// One DOT is held, worth 4 now. At 5 yesterday it lost 1, which is 20 percent of 5. At 0 yesterday
// the gain is 4, and the percentage stays 0 because there is nothing to divide by.
test.each([
  ['a fall has a direction and no sign', 5, ['1', '20', 'decrease']],
  ['nothing changes', 4, ['0', '0', undefined]],
  ['a token that had no price yesterday has no percentage', 0, ['4', '0', 'increase']],
])('change: %s', (_, dot, expected) => {
  // The past prices of the other tokens have no effect, since only DOT has a balance.
  const { value, percent, status } = compute({ [DOT]: { free: '100' } }, false, { eth: 1, usdc: 1, dot })
    .totalBalanceInfo.change;
  expect([value.toFixed(), percent.toFixed(), status]).toEqual(expected);
});
