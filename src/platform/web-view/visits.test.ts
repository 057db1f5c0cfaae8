import type { Arrival } from './frameMessages';
import { addVisit, noVisits } from './visits';

type Step = [url: string, arrival: Arrival, awaited?: number];

test.each<[string, Step[], string[], number]>([
  [
    'links lead on',
    [
      ['a', 'push'],
      ['b', 'push'],
    ],
    ['a', 'b'],
    1,
  ],
  [
    'a redirect takes the place of its page',
    [
      ['a', 'push'],
      ['b', 'replace'],
    ],
    ['b'],
    0,
  ],
  [
    'a reload changes nothing',
    [
      ['a', 'push'],
      ['a', 'reload'],
    ],
    ['a'],
    0,
  ],
  [
    'the app leads back',
    [
      ['a', 'push'],
      ['b', 'push'],
      ['a', 'push', 0],
    ],
    ['a', 'b'],
    0,
  ],
  [
    'the page itself leads back',
    [
      ['a', 'push'],
      ['b', 'push'],
      ['a', 'traverse'],
    ],
    ['a', 'b'],
    0,
  ],
  [
    'a new way ends the old one',
    [
      ['a', 'push'],
      ['b', 'push'],
      ['a', 'push', 0],
      ['c', 'push'],
    ],
    ['a', 'c'],
    1,
  ],
])('%s', (_case, steps, urls, index) => {
  const visits = steps.reduce((before, [url, ...how]) => addVisit(before, url, ...how), noVisits);
  expect(visits).toEqual({ urls, index });
});
