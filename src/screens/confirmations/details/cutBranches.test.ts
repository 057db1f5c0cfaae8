/*
 * Checks that cutBranches replaces the end of long lists with a count, and returns small values
 * unchanged.
 */
import { cutBranches } from './cutBranches';

const list = (length: number) => Array.from({ length }, (_, index) => index);

test('an endless list is cut, and hides nothing beside or above it', () => {
  const permit = { spender: '0x1', value: '5' };
  const message = { ids: list(50_000), more: [list(500), list(500), list(500), list(500)], permit };
  const cut = cutBranches({ message }) as { message: typeof message };
  expect(cut.message.ids).toEqual([...list(100), 'and 49,900 more']);
  expect(cut.message.permit).toEqual(permit);
  // The rows run out on this level: the first list still gets 100, the second what is left, the
  // last two none, so only their count remains.
  expect(cut.message.more.map((each) => each.at(-1))).toEqual([
    'and 400 more',
    expect.stringMatching(/^and 4\d\d more$/),
    'and 500 more',
    'and 500 more',
  ]);
});

test('what a person can read stays as it is', () => {
  const item = { itemType: '2', token: '0x1', identifier: '1', startAmount: '1', endAmount: '1', recipient: '0x2' };
  // The whole order takes 4 + 20 + 20 × 6 = 144 rows, few enough to be left whole.
  const order = {
    offerer: '0x3',
    offer: Array(20)
      .fill(0)
      .map(() => ({ ...item })),
    zone: null,
    counter: '0',
  };
  expect(cutBranches(order)).toEqual(order);
  expect(cutBranches('text')).toBe('text');
});
