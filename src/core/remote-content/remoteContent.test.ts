/*
 * Tests the remote content from download to choice: time windows, frequencies, matching by token,
 * pool and route, conditions on wealth, the reading of malformed input and the effect of recorded
 * showings. The clock stands still, so times can be given as offsets from now. Pure functions are
 * checked through tables, while the test of answered and closed items drives the real store with a
 * replaced fetch; its steps build on each other and must keep their order.
 */
import { kvStore } from '@/core/kvStore';
import type { AppPopupData, ContentConditions } from '@/core/store/records/staticContent';
import { store } from '@/core/store/store';
import { meetsConditions, type Wealth } from './conditions';
import { checkPopupExistTime, checkPopupVisibleByFrequency, checkPositionParam } from './contentRules';
import { getDueBanners, getDueConfirmation, getDuePopup } from './dueContent';
import { fetchContent } from './fetchContent';
import { getRoutePosition, type ShownRoute } from './getRoutePosition';
import { readBanners, readConfirmations, readHistory, readPopups } from './readContent';
import { findInstructionSet, readInstructionSets } from './readInstructions';
import { updateBannerHistoryMap, updateConfirmationHistoryMap, updatePopupHistoryMap } from './showings';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;
const now = new Date('2027-01-10T12:00:00Z').getTime();
const fromNow = (ms: number) => new Date(now + ms).toISOString();

// The rules read the clock through Date.now, and a fixed value makes their limits exact to the
// millisecond.
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
// This also takes back the fetch that serve has replaced.
afterEach(() => jest.restoreAllMocks());

// Both ends belong to the window: a start or stop at exactly now counts, 1 ms beyond doesn't. A
// date that can't be parsed becomes NaN, and comparing with NaN gives false.
test.each([
  [fromNow(0), fromNow(DAY), true],
  [fromNow(-DAY), fromNow(0), true],
  [fromNow(1), fromNow(DAY), false],
  [fromNow(-DAY), fromNow(-1), false],
  [fromNow(-DAY), '', false],
  ['some day', fromNow(DAY), false],
])('from %s to %s is the right time: %s', (start_time, stop_time, expected) => {
  expect(checkPopupExistTime({ start_time, stop_time })).toBe(expected);
});

// The columns are repeat, pause, showTimes, days and result. The pause must be longer than the
// interval, so monthly fails at exactly 30 days. A missing repeat means daily, for which 23 hours
// are too short. Days win over repeat: with 3 days, "once" is due again after 4 days despite 5
// showings, but 0 days leave the choice to repeat. "constructor" finds an inherited function
// instead of a number, and comparing the pause with it gives false.
test.each([
  ['once', 0, 0, undefined, true],
  ['once', 40 * DAY, 1, undefined, false],
  [undefined, 23 * HOUR, 1, undefined, false],
  ['', 25 * HOUR, 1, null, true],
  ['daily', 25 * HOUR, 1, 0, true],
  ['weekly', 6 * DAY, 1, undefined, false],
  ['weekly', 8 * DAY, 1, undefined, true],
  ['monthly', 30 * DAY, 1, undefined, false],
  ['monthly', 31 * DAY, 1, undefined, true],
  ['every_time', 0, 9, undefined, true],
  ['yearly', 400 * DAY, 0, undefined, false],
  ['constructor', 400 * DAY, 0, undefined, false],
  ['once', 4 * DAY, 5, 3, true],
  ['every_time', 2 * DAY, 1, 3, false],
])('"%s", last seen %d ms ago, %d times, or every %s days: %s', (repeat, pause, times, days, expected) => {
  expect(checkPopupVisibleByFrequency(repeat, now - pause, times, days)).toBe(expected);
});

/**
 * The value is only a part of the slug, and case doesn't matter: "dot" is found in "DOT-Polkadot".
 */
const forToken = { property: 'tokenSlug', value: 'dot' } as const;
const forPool = { property: 'poolSlug', value: 'DOT___native' } as const;
// A pool parameter doesn't match at token_detail, even if its text would. The position "token" has
// no property assigned in contentRules, so its parameters are ignored and everything fits.
test.each([
  ['token_detail', [], 'KSM-Kusama', true],
  ['token_detail', null, 'KSM-Kusama', true],
  ['token_detail', [forToken], 'DOT-Polkadot', true],
  ['token_detail', [forToken], 'KSM-Kusama', false],
  ['token_detail', [forPool], 'DOT-Polkadot', false],
  ['earning', [forToken, forPool], 'DOT___native_staking___polkadot', true],
  ['token', [forToken], 'KSM-Kusama', true],
])('at "%s" %j fits %s: %s', (position, parameters, slug, expected) => {
  expect(checkPositionParam(position, parameters, slug)).toBe(expected);
});

/**
 * Nests the names from the outside in: nest('Home', 'Main') is Home with the routes Other and Main
 * and index 1. The extra route in first place would expose code that ignores the index.
 */
const nest = (...[name = '', ...rest]: string[]): ShownRoute => ({
  name,
  ...(rest.length > 0 && { state: { index: 1, routes: [{ name: 'Other' }, nest(...rest)] } }),
});
// Two levels below Home or Drawer are read, so a screen nested inside Tokens changes nothing, and
// a Home without state has no position. In the last row no index is given, and the last route
// counts as focused.
test.each([
  [nest('Home', 'Main', 'Tokens'), 'token'],
  [nest('Home', 'Main', 'Tokens', 'TokenGroupsDetail'), 'token'],
  [nest('Home', 'Main'), ''],
  [nest('Home'), ''],
  [nest('Drawer', 'TransactionAction', 'Earning'), 'earning'],
  [nest('Drawer', 'TransactionAction', 'Swap'), ''],
  [nest('Confirmations'), ''],
  [{ name: 'Home', state: { routes: [{ name: 'Main', state: { routes: [{ name: 'Tokens' }] } }] } }, 'token'],
])('what is shown at %j is called "%s"', (route, expected) => {
  expect(getRoutePosition(route)).toBe(expected);
});

const USDC = 'sepolia_ethereum-ERC20-USDC';
const POOL = 'DOT___native_staking___polkadot';
const balance = (free: string, locked = '0') => ({ [USDC]: { free, locked } });
/**
 * Account a has 250 free and 100 locked USDC at 6 decimals, 350 in all; the 700 under ALL must not
 * count. The stake of 50000000000 at 10 decimals is 5 DOT. The cast is needed because the slices
 * are filled only in part.
 */
const wealth = {
  accountState: { accounts: [{ address: 'a' }], currentAccount: { address: 'a' } },
  assetRegistry: { assetRegistry: { [USDC]: { decimals: 6 } } },
  balance: { balanceMap: { a: balance('250000000', '100000000'), b: {}, ALL: balance('700000000') } },
  chainStore: { chainInfoMap: { polkadot: { slug: 'polkadot', substrateInfo: { symbol: 'DOT', decimals: 10 } } } },
  earning: {
    poolInfoMap: { [POOL]: {} },
    yieldPositions: [{ slug: POOL, chain: 'polkadot', address: 'a', totalStake: '50000000000' }],
  },
} as unknown as Wealth;
/**
 * The loose types let the table hold comparisons and values that ContentConditions would refuse.
 */
const owns = (comparison: string, value: unknown, chain_asset = USDC) => ({
  'condition-balance': [{ chain_asset, comparison, value }],
});
const stakes = (comparison: string, value: unknown, pool_slug = POOL) => ({
  'condition-earning': [{ pool_slug, comparison, value }],
});

test.each([
  [undefined, true],
  [null, true],
  [{}, true],
  [{ 'condition-balance': [] }, false],
  [{ 'condition-moon': [] }, false],
  [owns('gte', 350), true],
  [owns('gt', '350'), false],
  [owns('eq', 350.0000001), true],
  [owns('gt', 0.0000001), true],
  [owns('lte', '350.000000'), true],
  // All accounts together would have it.
  [owns('gte', 400), false],
  [owns('lt', 400, 'unknown'), false],
  [owns('between', 1), false],
  [owns('toString', 1), false],
  [owns('gt', undefined), false],
  [owns('gt', 'a lot'), false],
  [stakes('eq', 5), true],
  [stakes('lt', 5), false],
  [stakes('lt', 100, 'another'), false],
  [{ ...owns('gt', 1000), ...stakes('gt', 1) }, true],
])('%j is met: %s', (conditions, expected) => {
  expect(meetsConditions(conditions as ContentConditions, wealth)).toBe(expected);
});

/**
 * Open for a day on either side of now and meant for mobile, so items pass chooseForPhones unless
 * a test overrides this.
 */
const info = { name: 'News', platforms: ['web', 'mobile'], start_time: fromNow(-DAY), stop_time: fromNow(DAY) };
const popup = (id: string, more: object = {}) => ({ id, position: 'token', priority: 1, info, ...more });
/**
 * The priority equals the id, so stored banners end up in order of their ids.
 */
const banner = (id: number, more: object = {}) => ({
  id,
  position: 'token_detail',
  priority: id,
  media: 'a.png',
  info,
  ...more,
});
const question = (id: string, more: object = {}) => ({
  id,
  position: 'send-fund',
  content: 'Sure?',
  confirm_label: 'Yes',
  cancel_label: 'No',
  ...more,
});

test('only what can be shown is taken', () => {
  const nonsense = [null, 5, 'text', [], {}];
  // Null in place of buttons passes, and so does an array as conditions, since none of the fields
  // inside is required.
  const popups = [popup('a'), popup('b', { buttons: null, conditions: [] })];
  const badPopups = [
    popup('c', { buttons: {} }),
    popup('d', { buttons: [null] }),
    popup('e', { conditions: { 'condition-balance': 'many' } }),
    popup('f', { info: null }),
  ];
  expect(readPopups([...nonsense, ...popups, ...badPopups])).toEqual(popups);
  expect(readBanners([...nonsense, banner(1), banner(2, { media: null }), banner(3, { action: 'go' })])).toEqual([
    banner(1),
  ]);
  expect(readConfirmations([...nonsense, question('a'), question('b', { content: null })])).toEqual([question('a')]);
  expect(readPopups('<html>')).toEqual([]);
  // Entry b is no record, and c lacks lastShowTime and has text as its count, so only a is left.
  expect(readHistory({ a: { lastShowTime: 1, showTimes: 2 }, b: null, c: { showTimes: '1' } })).toEqual({
    a: { lastShowTime: 1, showTimes: 2 },
  });
});

/** What the service answers by the name of the list; `undefined` is a failure. */
function serve(lists: Record<string, unknown>) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    // The kind is cut out of the address: "app-popups/" gives "popups".
    const body = lists[/app-(\w+)\//.exec(address as string)?.[1] ?? ''];
    // Text goes out as it is, to play a web page that comes in place of JSON.
    if (typeof body === 'string') return new Response(body);
    return body ? Response.json(body) : new Response('', { status: 503 });
  });
}
const getPopup = () => getDuePopup('token', store.getState())?.id;
const getBanners = (slug = '') => getDueBanners('token_detail', slug, store.getState()).map(({ id }) => id);
const getQuestion = () => getDueConfirmation('send-fund', store.getState())?.id;

test('what was answered or closed stays so, whatever the service sends afterwards', async () => {
  // "web" and "old" fall out by platform and time. "last" has no priority and goes behind
  // "second", although it is sent before it.
  const popups = [
    popup('web', { info: { ...info, platforms: ['web'] } }),
    popup('old', { info: { ...info, stop_time: fromNow(-1) } }),
    popup('last', { priority: undefined }),
    popup('second', { priority: 2 }),
    popup('first', { repeat: 'once' }),
  ];
  const banners = [banner(2), banner(1, { position_params: [forToken] })];
  serve({ popups, banners, confirmations: [question('a'), question('b')] });
  await fetchContent();
  // Banner 1 is only for slugs with "dot", so KSM-Kusama gets banner 2 alone; without a slug both
  // appear.
  expect([getPopup(), getBanners(), getBanners('KSM-Kusama'), getQuestion()]).toEqual(['first', [1, 2], [2], 'a']);

  // "first" is to be shown once, so a single showing makes "second" the next in line.
  updatePopupHistoryMap('token-first');
  updateBannerHistoryMap(['token_detail-1', 'token_detail-2']);
  updateConfirmationHistoryMap('send-fund-a');
  const left = ['second', [], 'b'];
  expect([getPopup(), getBanners(), getQuestion()]).toEqual(left);

  // The same lists arrive again, and the recorded counts must survive them.
  await fetchContent();
  expect([getPopup(), getBanners(), getQuestion()]).toEqual(left);

  // Two lists arrive and one fails: the empty ones must not replace what is stored.
  serve({ popups: [], banners: [] });
  await expect(fetchContent()).rejects.toThrow('confirmations');
  expect([getPopup(), getBanners(), getQuestion()]).toEqual(left);

  serve({ popups: [popup('new')] satisfies Partial<AppPopupData>[], banners: '<html>', confirmations: [] });
  await fetchContent();
  expect([getPopup(), getBanners(), getQuestion()]).toEqual(['new', [], 'b']);
});

test('instructions are found by group and slug, whatever else is stored', () => {
  const step = { title: 'One', description: 'First', icon: 'Coins', icon_color: '#fff' };
  const set = { group: 'a', slug: 'b', title: 5, instructions: [step, null, { title: 'Bare', description: '' }] };
  const find = (slug: string) =>
    findInstructionSet(readInstructionSets(), { group: 'a', slug, confirm_label: '', cancel_label: '' });
  expect(find('b')).toBeUndefined();
  kvStore.set('app-instruction-data', JSON.stringify([null, { group: 'a', slug: 'c' }, set]));
  // Set c has no list of instructions.
  expect(find('c')).toBeUndefined();
  // The null step is dropped, and the step without icon fields gets their defaults.
  expect(find('b')?.instructions).toEqual([step, { title: 'Bare', description: '', icon: '', icon_color: '' }]);
  kvStore.set('app-instruction-data', '<html>');
  expect(find('b')).toBeUndefined();
});
