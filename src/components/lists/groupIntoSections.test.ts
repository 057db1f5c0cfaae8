/*
 * Checks the order of the sections and of the items in them.
 */
import { groupIntoSections } from './groupIntoSections';

/**
 * `b` comes first and returns after `a`, so `b2` must join a section already begun.
 */
const items = ['b1', 'a1', 'b2'];
const groupBy = (item: string) => item.charAt(0);

test('sections are in the order of their first items', () => {
  expect(groupIntoSections(items, groupBy)).toEqual([
    { title: 'b', data: ['b1', 'b2'] },
    { title: 'a', data: ['a1'] },
  ]);
});

test('sections are sorted on demand, their items are not', () => {
  const sections = groupIntoSections(items, groupBy, (a, b) => a.title.localeCompare(b.title));
  expect(sections.map(({ data }) => data)).toEqual([['a1'], ['b1', 'b2']]);
});
