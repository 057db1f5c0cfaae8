import { openEsplora } from './esplora';

test('a service that refuses who asks too often gets pauses, and the user a sentence when they are in vain', async () => {
  jest.useFakeTimers();
  let refusals = 0;
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => (refusals-- > 0 ? new Response('<html>', { status: 429 }) : new Response('7')));
  const { get, close } = await openEsplora('http://bitcoin.example');

  async function ask(): Promise<unknown> {
    const answer = get('/blocks/tip/height').catch((error: unknown) => error);
    await jest.advanceTimersByTimeAsync(15_000);
    return answer;
  }
  refusals = 4;
  expect(await ask()).toBe(7);
  refusals = 5;
  expect(await ask()).toEqual(new Error('The Bitcoin service is busy. Please try again later'));
  close();
});

test('only for the coins of a payment a failed request counts as such a refusal, and silence never does', async () => {
  jest.useFakeTimers();
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('7'));
  const { get, getTransaction, close } = await openEsplora('http://bitcoin.example');
  const disconnected = new Error('Network is disconnected');
  const settle = async (answer: Promise<unknown>, time: number) => {
    const onEnd = jest.fn();
    answer.then(onEnd, onEnd);
    await jest.advanceTimersByTimeAsync(time);
    return onEnd.mock.lastCall?.[0] as unknown;
  };

  for (let count = 0; count < 4; count++) fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await settle(getTransaction('a'), 15_000)).toBe('7');
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await settle(get('/fee-estimates'), 0)).toEqual(disconnected);
  fetch.mockReturnValueOnce(new Promise(() => undefined));
  expect(await settle(getTransaction('b'), 10_000)).toEqual(disconnected);
  close();
});
