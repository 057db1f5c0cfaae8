/*
 * Gives syncDesktopMode one dApp for each way in which the published flag and the two stored lists
 * can disagree.
 */
import type { DAppInfo } from './records/dApps';
import { syncDesktopMode } from './useGetDAppList';

test('the published list changes only what it has put into desktop mode itself', () => {
  const dApps = [
    { url: 'new', desktop_mode: true },
    { url: 'turned off by the user', desktop_mode: true },
    { url: 'no longer', desktop_mode: false },
    { url: 'turned on by the user', desktop_mode: false },
  ] as DAppInfo[];
  // An address in both lists came from the published list; one in a single list marks a choice of
  // the user.
  const lists = {
    desktopMode: ['turned on by the user', 'no longer'],
    defaultDesktopMode: ['turned off by the user', 'no longer'],
  };
  expect(syncDesktopMode(lists, dApps)).toEqual({
    desktopMode: ['turned on by the user', 'new'],
    defaultDesktopMode: ['turned off by the user', 'new'],
  });
});
