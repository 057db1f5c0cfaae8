import { kvStore } from '@/core/kvStore';
import { fetchStaticCache } from './fetchStaticCache';
import { EARNING_POOL_DETAIL_DATA, UNSTAKE_ALERT_DATA } from './instructions';
import { useGetAppInstructionData } from './useGetAppInstructionData';
import { useGetEarningPoolData } from './useGetEarningPoolData';
import { getStoredInstructions, useGetEarningStaticData } from './useGetEarningStaticData';

const request = jest.spyOn(globalThis, 'fetch');
const answer = (body: unknown, status = 200) => request.mockImplementation(async () => Response.json(body, { status }));
const settle = () => new Promise(setImmediate);
const stored = (key: string) => JSON.parse(kvStore.getString(key) ?? 'null') as unknown;

beforeEach(() => kvStore.clearAll());

test('a file of the cache that does not come in time counts as missing', async () => {
  request.mockImplementation(
    (_, init) =>
      new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')))),
  );
  expect(await fetchStaticCache('earning/x.json', 'nothing', 5)).toBe('nothing');
  answer('an error page', 503);
  expect(await fetchStaticCache('earning/x.json', 'nothing')).toBe('nothing');
});

const pool = { slug: 'DOT___native_staking___polkadot', chain: 'polkadot', type: 'NATIVE_STAKING', metadata: {} };

test.each([
  ['a list of pools', { data: { a: pool } }, { [pool.slug]: pool }],
  ['rows that are no pools', { data: { a: { ...pool, metadata: null }, b: null, c: { ...pool, slug: '' } } }, {}],
  ['another kind of file', [pool], {}],
])('keeps the pools of %s', async (_, body, pools) => {
  answer(body);
  await useGetEarningPoolData().getPoolInfoMap();
  expect(stored('poolInfoMap')).toEqual(pools);
});

test('explanations are the newest ones that came, else the built-in ones', async () => {
  const load = async () => {
    useGetEarningStaticData('vi').getEarningStaticData();
    useGetAppInstructionData('vi').getAppInstructionData();
    await settle();
  };
  const read = () => [getStoredInstructions('earningStaticData'), getStoredInstructions('unstakeStaticData')];

  answer({ message: 'no list' });
  await load();
  expect(read()).toEqual([EARNING_POOL_DETAIL_DATA, UNSTAKE_ALERT_DATA]);
  expect(stored('app-instruction-data')).toBeNull();

  const set = (slug: string) => ({ group: 'earning', slug, instructions: [] });
  answer([set('LENDING'), set('UNSTAKE_INFO'), { ...set('NATIVE_STAKING'), instructions: 'none' }]);
  await load();
  request.mockRejectedValue(new TypeError('Failed to fetch'));
  await load();
  expect(read()).toEqual([[set('LENDING')], [set('UNSTAKE_INFO')]]);
  expect(stored('app-instruction-data')).toHaveLength(3);
});
