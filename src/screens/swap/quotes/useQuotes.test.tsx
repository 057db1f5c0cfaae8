import { act, renderHook } from '@testing-library/react-native';
import type { SwapQuote, SwapRequest, SwapRequestResult } from '@/core/messages/records/swap';
import { getLatestSwapQuote, handleSwapRequest } from '@/core/messages/requests';
import { useQuotes } from './useQuotes';

jest.mock('@/core/messages/requests', () => ({ getLatestSwapQuote: jest.fn(), handleSwapRequest: jest.fn() }));

const form = (fromAmount: string) => ({ fromAmount }) as SwapRequest;
const answer = (rate: number): SwapRequestResult => {
  const quote = { quotes: [], optimalQuote: { rate } as SwapQuote, aliveUntil: Date.now() + 30_000 };
  return { process: { steps: [], totalFee: [] }, quote };
};

interface Props {
  amount?: string;
  isPaused?: boolean;
}

async function open(validate = async () => true) {
  const { result, rerender, unmount } = await renderHook(
    ({ amount, isPaused = false }: Props) => useQuotes(amount ? form(amount) : null, isPaused, validate),
    { initialProps: {} },
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const getRate = () => (result.current.state.status === 'answered' ? result.current.state.selected?.rate : undefined);
  return { show: (props: Props) => rerender(props), wait, getRate, unmount };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(handleSwapRequest).mockImplementation(async () => answer(1));
  jest.mocked(getLatestSwapQuote).mockImplementation(async () => answer(2).quote);
});
afterEach(() => jest.useRealTimers());

test('typing a long amount asks once, and only the newest answer counts', async () => {
  const { show, wait, getRate } = await open();
  for (const amount of ['1', '12', '123']) {
    await show({ amount });
    await wait(200);
  }
  expect(handleSwapRequest).not.toHaveBeenCalled();
  let answerLate: (late: SwapRequestResult) => void = () => undefined;
  jest.mocked(handleSwapRequest).mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  await wait(100);
  expect(jest.mocked(handleSwapRequest).mock.calls).toEqual([[form('123')]]);

  await show({ amount: '4' });
  await wait(300);
  expect(getRate()).toBe(1);
  await act(async () => answerLate(answer(99)));
  expect(getRate()).toBe(1);
  await show({});
  expect(getRate()).toBeUndefined();
});

test('quotes are renewed 2 s after their end, but not while they are paused', async () => {
  const { show, wait, getRate, unmount } = await open();
  await show({ amount: '1' });
  await wait(300 + 31_900);
  expect([getRate(), jest.mocked(getLatestSwapQuote).mock.calls.length]).toEqual([1, 0]);
  await wait(100);
  expect(getRate()).toBe(2);

  await show({ amount: '1', isPaused: true });
  await wait(300_000);
  expect(getLatestSwapQuote).toHaveBeenCalledTimes(1);
  await show({ amount: '1' });
  await wait(0);
  expect(getLatestSwapQuote).toHaveBeenCalledTimes(2);
  await unmount();
  await wait(300_000);
  expect(getLatestSwapQuote).toHaveBeenCalledTimes(2);
});

test('an engine that went away is asked again by itself', async () => {
  jest.mocked(handleSwapRequest).mockRejectedValueOnce(new Error('Webview is not ready'));
  const { show, wait, getRate } = await open();
  await show({ amount: '1' });
  await wait(300);
  expect(getRate()).toBeUndefined();
  await wait(2000);
  expect(getRate()).toBe(1);
});

test('no quotes are requested for a form that is not valid', async () => {
  const { show, wait } = await open(async () => false);
  await show({ amount: '1' });
  await wait(60_000);
  expect(handleSwapRequest).not.toHaveBeenCalled();
});
