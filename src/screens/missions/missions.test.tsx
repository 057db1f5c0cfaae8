/*
 * Checks the status, the timeline, the filters and the tags of missions, with the clock held at
 * one moment so that the results do not depend on the day of the run.
 */
import { findByCategory, findByName } from './findMissions';
import { getTag } from './missionTags';
import { getStatus, getTimeline } from './missionTimes';

/**
 * A date and time without a zone is read as local time, so the expected days hold in any time
 * zone. Noon keeps the moments a few milliseconds away on the same day.
 */
const now = new Date('2024-04-01T12:00:00').getTime();
// Only the reading of the current time is replaced; `new Date(value)` still parses the times in
// the table.
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
afterEach(() => jest.restoreAllMocks());

// Both bounds count as live: a mission that starts and ends right now is live, and one that ended
// a millisecond ago is archived. A start of 0 counts as no time.
test.each([
  ['2024-03-05T09:00:00', '2024-04-20T09:00:00', 'live', '05 Mar 2024 - 20 Apr 2024'],
  [now, now, 'live', '01 Apr 2024 - 01 Apr 2024'],
  [now - 2, now - 1, 'archived', '01 Apr 2024 - 01 Apr 2024'],
  [now + 1, now + 2, 'upcoming', '01 Apr 2024 - 01 Apr 2024'],
  ['2024-03-05T09:00:00', '', 'upcoming', '05 Mar 2024 - TBD'],
  [0, '2024-03-05T09:00:00', 'upcoming', 'TBD - 05 Mar 2024'],
  [undefined, undefined, 'upcoming', 'TBD'],
  ['soon', 'later', 'upcoming', 'TBD - TBD'],
])('a mission from %s to %s is %s: %s', (start_time, end_time, status, timeline) => {
  expect(getStatus({ start_time, end_time })).toBe(status);
  expect(getTimeline({ start_time, end_time })).toBe(timeline);
});

test('missions are found by status and by a part of their name', () => {
  // The last mission has these times but no name, so `findByName` drops it even when the category
  // is "all".
  const live = { start_time: now - 1, end_time: now + 1 };
  const missions = [{ name: 'Fair launch', ...live }, { name: 'Early' }, { name: 'Airdrop week' }, live];
  const names = (found: { name?: string }[]) => found.map(({ name }) => name);
  expect(names(findByName(missions, 'AIR'))).toEqual(['Fair launch', 'Airdrop week']);
  expect(names(findByName(findByCategory(missions, 'all'), ''))).toEqual(['Fair launch', 'Early', 'Airdrop week']);
  expect(names(findByCategory(missions, 'upcoming'))).toEqual(['Early', 'Airdrop week']);
  expect(findByCategory(missions, 'claimable')).toEqual([]);
});

test('a tag that the app does not know is shown by its word', () => {
  expect(getTag('points').name).toBe('Points');
  expect(getTag('early_bird_drop').name).toBe('Early bird_drop');
});
