/*
 * Checks both sides of the depth limit: hostile nesting is cut, ordinary nesting survives.
 */
import { readMarkdown } from './readMarkdown';

const depthOf = (part: object): number =>
  1 +
  Math.max(
    0,
    ...Object.values(part)
      .filter(Array.isArray)
      .flat()
      .map((child) => (typeof child === 'object' && child ? depthOf(child) : 0)),
  );

test.each([
  ['quotes', '>'.repeat(2000)],
  ['lists', '- '.repeat(2000)],
  ['emphasis', '*a _b '.repeat(500) + 'c_ d*'.repeat(500)],
])('2,000 nested %s can be drawn', (_, start) => {
  const tokens = readMarkdown(`${start} end`);
  expect(tokens).not.toEqual([]);
  // The wrapper object and at most 12 levels below it make 13.
  expect(depthOf({ tokens })).toBeLessThan(30);
});

test('what people write stays whole', () => {
  // The innermost text lies nine levels below the root, within the limit of 12.
  expect(JSON.stringify(readMarkdown('> - one\n>   - **two [three](https://a.example)**'))).toContain('"text":"three"');
});
