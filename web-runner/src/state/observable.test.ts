import { createState } from './observable';

test('a watcher that fails keeps the news from nobody, and the failure comes to light', () => {
  jest.useFakeTimers();
  const state = createState(1);
  const heard: number[] = [];
  state.watch(() => {
    throw new Error('broken');
  });
  state.watch((value) => heard.push(value));
  state.set(2);
  expect(heard).toEqual([2]);
  expect(() => jest.runAllTimers()).toThrow('broken');
  jest.useRealTimers();
});
