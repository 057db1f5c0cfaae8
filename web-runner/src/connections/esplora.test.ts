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
