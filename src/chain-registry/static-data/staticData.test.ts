/*
 * Checks that static data and patches come from their services when these answer properly, that a
 * failure ends in the built-in value or in null, and that the built-in lists hold what is
 * expected. A spy stands in for `fetch`, so each test that makes requests sets the answer first.
 */
import { ChainInfoMap } from '../tables';
import { buyTokenConfigs } from './buyServices';
import { fetchPatchData } from './fetchPatchData';
import { fetchStaticData } from './fetchStaticData';
import { staticData } from './staticData';

const request = jest.spyOn(globalThis, 'fetch');

afterEach(() => {
  // Drops the recorded calls along with the answers; the first test reads all recorded calls and
  // would otherwise depend on the order of tests.
  request.mockReset();
});

describe('fetchStaticData', () => {
  test('hands on what the service answers', async () => {
    request.mockResolvedValue(Response.json({ any: 'shape' }));
    await expect(fetchStaticData('chains', 'some file.json')).resolves.toEqual({ any: 'shape' });
    // An empty file name counts as none, so the default file is requested.
    await fetchStaticData('chains', '');
    const paths = request.mock.calls.map(([url]) => (url as string).split('/').slice(-2).join('/'));
    expect(paths).toEqual(['chains/some file.json', 'chains/preview.json']);
  });

  // The answers are functions because the body of a `Response` can be read only once and each test
  // makes several requests.
  test.each([
    ['no connection', () => Promise.reject(new TypeError('offline'))],
    ['an error status', () => Promise.resolve(Response.json([], { status: 404 }))],
    ['no JSON', () => Promise.resolve(new Response('<html>'))],
  ])('%s: the built-in value, each time the same', async (_, answer) => {
    request.mockImplementation(answer);
    const chains = await fetchStaticData('chains');
    expect(chains).toEqual(Object.values(ChainInfoMap));
    // Compares identity, not content: the list is built at the first read and then handed out
    // again.
    expect(chains).toBe(await fetchStaticData('chains'));
    expect(await fetchStaticData('constructor')).toBeUndefined();
  });
});

describe('fetchPatchData', () => {
  test('gives the patch, and null for an error or a text', async () => {
    request.mockResolvedValueOnce(Response.json({ patch: 1 }));
    await expect(fetchPatchData('a.json')).resolves.toEqual({ patch: 1 });
    // `fetch` does not reject on a 404 and the body is valid JSON, so only the check of the status
    // leads to null.
    request.mockResolvedValueOnce(Response.json({ error: 'not found' }, { status: 404 }));
    await expect(fetchPatchData('a.json')).resolves.toBeNull();
    request.mockResolvedValueOnce(new Response('<html>'));
    await expect(fetchPatchData('a.json')).resolves.toBeNull();
  });

  test('gives up after a second', async () => {
    jest.useFakeTimers();
    // A promise that never settles leaves the time limit as the only way to an end.
    request.mockReturnValue(new Promise(() => {}));
    const patch = fetchPatchData('a.json');
    // The call above must not be awaited before this line, since the faked clock moves only here.
    await jest.advanceTimersByTimeAsync(1000);
    await expect(patch).resolves.toBeNull();
    jest.useRealTimers();
  });
});

test('the tokens that can be bought', () => {
  const sales = buyTokenConfigs.flatMap(({ serviceInfo }) => Object.entries(serviceInfo));
  expect(new Set(sales.map(([service]) => service))).toEqual(new Set(['transak', 'banxa', 'coinbase']));
  // An empty network would mean that a service is listed for a token on a chain it has no name
  // for.
  expect(sales.filter(([, { network }]) => network === '')).toEqual([]);
  expect(sales.filter(([, { isSuspended }]) => isSuspended)).toEqual([
    ['transak', { network: 'bsc', symbol: 'BUSD', isSuspended: true }],
  ]);
  expect(buyTokenConfigs.find(({ symbol }) => symbol === 'Cake')?.serviceInfo).toEqual({
    banxa: { network: 'BSC', symbol: 'CAKE', isSuspended: false },
  });
  // Compared as a list, so the order of the currencies counts too.
  expect(Object.keys(staticData.currency_symbols)).toEqual([
    'USD',
    'BRL',
    'CNY',
    'EUR',
    'GBP',
    'HKD',
    'JPY',
    'RUB',
    'VND',
  ]);
});
