/*
 * Checks how an endpoint is drawn at random and how stored chains take over a newly fetched list.
 * The merge tests share one helper: it makes a stored and a fetched record out of the same
 * polkadot record, connects the chain to key A, runs the update and gathers what changed. Part of
 * that comes from the returned lists, and the current key from the state map, which the update
 * changes in place.
 */
import { randomizeProvider, updateLatestChainInfo } from './providers';
import { ChainInfoMap } from './tables';
import type { ChainInfo, ChainState } from './types';

const light = 'light://substrate-connect/polkadot';
const own = { 'custom-provider-0': 'wss://own.example' };

describe('randomizeProvider', () => {
  test('draws every listed endpoint, and none of the others', () => {
    const providers = { 'Light Client': light, A: 'wss://a', ...own, B: 'wss://b', C: 'wss://c' };
    // With two candidates, 200 draws miss one of them with a chance of about 2 in 2^200, so the
    // test is stable although the draw is random.
    const drawn = new Set(Array.from({ length: 200 }, () => randomizeProvider(providers, ['C']).providerKey));
    // The set holds the keys in the order of their first draw, which differs from run to run,
    // hence the sorting.
    expect([...drawn].toSorted()).toEqual(['A', 'B']);
  });

  test('ends when nothing is left to draw', () => {
    const nothing = { providerKey: '', providerValue: '' };
    expect(randomizeProvider({})).toEqual(nothing);
    expect(randomizeProvider({ 'Light Client': light, ...own, A: 'wss://a' }, ['A'])).toEqual(nothing);
  });
});

describe('updateLatestChainInfo', () => {
  function chain(more: Partial<ChainInfo>): ChainInfo {
    const polkadot = ChainInfoMap.polkadot;
    if (!polkadot) throw new Error('no polkadot');
    // The update assigns to the record it is given. The copy keeps those changes out of the shared
    // `ChainInfoMap`.
    return { ...polkadot, providers: { A: 'wss://a', B: 'wss://b' }, ...more };
  }

  function merge(stored: Partial<ChainInfo>, latest: Partial<ChainInfo>, state: Partial<ChainState> = {}) {
    const chainStateMap = { polkadot: { slug: 'polkadot', active: true, currentProvider: 'A', ...state } };
    const result = updateLatestChainInfo({ chainInfoMap: { polkadot: chain(stored) }, chainStateMap }, [chain(latest)]);
    return {
      providers: result.storedChainInfoList[0]?.providers,
      status: result.storedChainInfoList[0]?.chainStatus,
      current: chainStateMap.polkadot.currentProvider,
      reconnects: result.needUpdateChainApiList.length === 1,
    };
  }

  // The stored chain has A and B and is connected to A. It stays connected only if key A still
  // exists and its old endpoint is still listed under some key: the second row passes both checks,
  // the last one fails the first. Where a new key is drawn there is a single candidate, so the
  // result is certain.
  test.each([
    ['same key, same endpoint', { A: 'wss://a' }, 'A', false],
    ['same key, endpoint moved to another key', { A: 'wss://new', Z: 'wss://a' }, 'A', false],
    ['endpoint changed', { A: 'wss://new' }, 'A', true],
    ['key gone', { Z: 'wss://a' }, 'Z', true],
  ])('%s', (_, providers, current, reconnects) => {
    expect(merge({}, { providers })).toMatchObject({ providers, current, reconnects });
  });

  test("keeps light-client and the user's endpoints, and falls back to the user's", () => {
    // Neither remaining endpoint can be drawn at random. The user's own is then chosen although
    // the light client comes first in the record.
    const stored = { providers: { 'Light Client': light, A: 'wss://a', ...own } };
    expect(merge(stored, { providers: {} })).toEqual({
      providers: { 'Light Client': light, ...own },
      status: 'ACTIVE',
      current: 'custom-provider-0',
      reconnects: true,
    });
  });

  test('no endpoint left: inactive', () => {
    // The chain still counts as one to reconnect, because the stored status is compared before the
    // new one overwrites it.
    expect(merge({}, { providers: {} })).toMatchObject({ status: 'INACTIVE', current: '', reconnects: true });
  });

  test('a chain that was out of service keeps its endpoint; one that is off does not reconnect', () => {
    expect(merge({ chainStatus: 'INACTIVE' }, { providers: { Z: 'wss://z' } })).toMatchObject({
      status: 'ACTIVE',
      current: 'A',
      reconnects: false,
    });
    // The key moves from A to Z all the same, so that a chain switched on later does not point to
    // a missing entry.
    expect(merge({}, { providers: { Z: 'wss://z' } }, { active: false })).toMatchObject({
      current: 'Z',
      reconnects: false,
    });
  });

  test('adds no chain and takes over nothing but endpoints, status and extra information', () => {
    const stored = { chainInfoMap: { polkadot: chain({}) }, chainStateMap: {} };
    const latest = chain({ name: 'Other', chainStatus: 'STOPPED', extraInfo: null, providers: { Z: 'wss://z' } });
    // The slug `constructor` exists on every plain object by inheritance and must still count as
    // an unknown chain.
    const { storedChainInfoList } = updateLatestChainInfo(stored, [
      latest,
      { ...latest, slug: 'new' },
      { ...latest, slug: 'constructor' },
    ]);
    // Without a state, the endpoints stay as well.
    expect(storedChainInfoList).toEqual([chain({ chainStatus: 'STOPPED', extraInfo: null })]);
  });
});
