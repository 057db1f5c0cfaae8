/*
 * Follows an own link from `openLink` through a timer to the `onLink` listener.
 */
import { onLink, openLink } from '@/platform/links';

test('a link of the app itself comes back as an incoming link, after the call', async () => {
  const arrived: string[] = [];
  const stop = onLink((url) => arrived.push(url));

  expect(await openLink('quillet://wc?uri=1')).toBe(true);
  // Still empty: `openLink` leaves the delivery to `setTimeout`, and awaiting its promise runs no
  // timer.
  expect(arrived).toEqual([]);
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(arrived).toEqual(['quillet://wc?uri=1']);
  stop();
});
