import { useDeferredValue } from 'react';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { groupIntoSections } from './groupIntoSections';
import { keepRowState } from './keepRowState';
import type { LazySectionListProps, RowRecord, Section } from './listProps';
import { narrowItems } from './narrowItems';
import { PagedList } from './PagedList';
import { useRestartingLazyList } from './useRestartingLazyList';

type SectionRow<Item> = { section: Section<Item> } | { item: Item; index: number };

const toRows = <Item,>(section: Section<Item>): SectionRow<Item>[] => [
  { section },
  ...section.data.map((item, index) => ({ item, index })),
];

/** Like the flat list, with its items under titles. A section grows as further pages come. */
export function LazySectionList<Item>({
  items,
  sortItemFunction,
  searchFunction,
  filterFunction,
  selectedFilters,
  ...pagesProps
}: LazySectionListProps<Item>) {
  const { searchString } = pagesProps;
  const sortedItems = sortItemFunction ? [...items].sort(sortItemFunction) : items;
  const shownItems = narrowItems(sortedItems, { searchString, searchFunction, filterFunction, selectedFilters });
  return <Pages {...pagesProps} items={shownItems} />;
}

type PagesProps<Item> = Omit<
  LazySectionListProps<Item>,
  'sortItemFunction' | 'searchFunction' | 'filterFunction' | 'selectedFilters'
>;

/** About as many as a screen has room for. */
const FIRST_ROWS = 12;

/** Further down a row that is reused follows its item a moment later, so that a typed letter is answered sooner. */
function LateRow<Item>({
  row,
  renderRow,
}: {
  row: RowRecord<Item>;
  renderRow: LazySectionListProps<Item>['renderItem'];
}) {
  return renderRow(useDeferredValue(row));
}

/** Separate from the search, as in the flat list. */
function Pages<Item>({
  items,
  searchString = '',
  groupBy,
  sortSectionFunction,
  renderSectionHeader,
  renderItem,
  renderListEmptyComponent,
  loading = false,
  listStyle,
  refreshControl,
  getItemLayout,
  reusesRows = false,
  onMissing,
}: PagesProps<Item>) {
  const { lazyList, isLoading, onLoadMore } = useRestartingLazyList(items, [searchString], { onMissing });

  if (loading) return <CenteredSpinner />;
  if (lazyList.length === 0) return renderListEmptyComponent(searchString);
  const renderRow = reusesRows ? renderItem : keepRowState(renderItem);
  return (
    <PagedList
      rows={groupIntoSections(lazyList, groupBy, sortSectionFunction).flatMap(toRows)}
      renderRow={({ item: row, index }) => {
        if ('section' in row) return renderSectionHeader(row);
        return reusesRows && index >= FIRST_ROWS ? <LateRow row={row} renderRow={renderItem} /> : renderRow(row);
      }}
      isLoading={isLoading}
      onLoadMore={onLoadMore}
      contentStyle={listStyle}
      refreshControl={refreshControl}
      getItemLayout={getItemLayout}
    />
  );
}
