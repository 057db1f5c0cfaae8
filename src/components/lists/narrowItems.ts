import type { LazyListProps } from './listProps';

type Narrowing<Item> = Pick<
  LazyListProps<Item>,
  'searchString' | 'searchFunction' | 'filterFunction' | 'selectedFilters'
>;

/** Search, then filters. The filter function also runs while no filter is chosen. */
export function narrowItems<Item>(
  items: Item[],
  { searchString = '', searchFunction, filterFunction, selectedFilters }: Narrowing<Item>,
): Item[] {
  const found = searchFunction ? searchFunction(items, searchString) : items;
  return filterFunction && selectedFilters ? filterFunction(found, selectedFilters) : found;
}
