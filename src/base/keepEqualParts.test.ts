import { BigNumber } from 'bignumber.js';
import { keepEqualParts } from './keepEqualParts';

const makeOld = () => ({ eth: { free: new BigNumber(1), rows: [{ slug: 'a' }, { slug: 'b' }] }, dot: { free: '2' } });

test('what has not changed stays the same object, and the rest is new', () => {
  const old = makeOld();
  expect(keepEqualParts(old, makeOld())).toBe(old);

  const change = { ...makeOld(), dot: { free: '3' } };
  const kept = keepEqualParts(old, change);
  expect(kept).toEqual(change);
  expect(kept.eth).toBe(old.eth);
});

test.each([
  ['a number', { free: new BigNumber(1) }, { free: new BigNumber('1e30') }],
  ['the order of a list', [{ slug: 'a' }, { slug: 'b' }], [{ slug: 'b' }, { slug: 'a' }]],
  ['the order of a record', { a: 1, b: 1 }, { b: 1, a: 1 }],
  ['a member that went away', { a: 1, b: undefined }, { a: 1 }],
])('%s is a change', (_, old, value) => {
  const kept = keepEqualParts<unknown>(old, value);
  expect(kept).not.toBe(old);
  expect(JSON.stringify(kept)).toBe(JSON.stringify(value));
});
