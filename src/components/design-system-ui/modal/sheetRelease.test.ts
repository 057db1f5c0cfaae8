import { getSheetRelease } from './sheetRelease';

// A sheet of 200 points: open at -200.
test.each([
  ['10 points below its open position', -190, -200, 'stay'],
  ['11 points below', -189, -200, 'close'],
  ['pulled up by 10 points', -210, -200, 'stay'],
  ['pulled up by 11 points', -211, -200, 'open'],
])('a sheet released %s', (_, offset, dragStart, release) => {
  expect(getSheetRelease(offset, dragStart, -200)).toBe(release);
});
