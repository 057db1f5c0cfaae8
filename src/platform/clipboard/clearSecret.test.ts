/*
 * Runs `clearSecret` on a fake clipboard that reads as empty in the background, with fake timers
 * for the two minutes and the short delay before each look.
 */
import '@/platform/app-state';
import { clearSecret } from './clearSecret';

const MINUTE = 60_000;

/** Android's clipboard: empty to an app that is not in front. */
const clipboard = { text: '', isInFront: true };
const copy = (text: string) => {
  clipboard.text = text;
  // Not awaited, since it settles only after minutes of fake time.
  void clearSecret(text, {
    read: async () => (clipboard.isInFront ? clipboard.text : ''),
    write: async (next) => (clipboard.text = next),
  });
};
const goTo = (state: 'active' | 'background') => {
  clipboard.isInFront = state === 'active';
  device?.setAppState(state);
};
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a secret leaves the clipboard after two minutes, and what was copied since stays', async () => {
  copy('first phrase');
  await pass(MINUTE);
  copy('second phrase');
  await pass(1.5 * MINUTE);
  // The first copy's time ended at two minutes, but a newer copy had replaced it as `latest`, so
  // it gave up. The second is only 1.5 minutes old.
  expect(clipboard.text).toBe('second phrase');
  await pass(MINUTE);
  expect(clipboard.text).toBe('');

  copy('phrase');
  clipboard.text = 'shopping list';
  await pass(3 * MINUTE);
  expect(clipboard.text).toBe('shopping list');
});

test('an app that was away looks after it when it comes back', async () => {
  copy('phrase');
  goTo('background');
  await pass(60 * MINUTE);
  goTo('active');
  // The look comes 1000 ms after the return and by then finds an empty text, so `clearSecret`
  // waits for the next return.
  goTo('background'); // too short a visit for a look
  await pass(MINUTE);
  expect(clipboard.text).toBe('phrase');
  goTo('active');
  await pass(MINUTE);
  expect(clipboard.text).toBe('');
});
