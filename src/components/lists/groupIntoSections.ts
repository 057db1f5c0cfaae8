import type { Grouping, Section } from './listProps';

/** Sections are in the order of their first items, unless they are sorted; items keep their order. */
export function groupIntoSections<Item>(
  items: Item[],
  groupBy: Grouping<Item>['groupBy'],
  sortSection?: Grouping<Item>['sortSection'],
): Section<Item>[] {
  const sections = new Map<string, Section<Item>>();
  for (const item of items) {
    const title = groupBy(item);
    const section = sections.get(title);
    if (section) {
      section.data.push(item);
    } else {
      sections.set(title, { title, data: [item] });
    }
  }
  const list = [...sections.values()];
  return sortSection ? list.sort(sortSection) : list;
}
