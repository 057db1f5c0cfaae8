/*
 * Narrows the items by search and filters, sorts them, and draws as many as the pages reached so
 * far allow. The outer component narrows and sorts, while `Pages` holds the page state and picks
 * the list that draws the rows.
 */
import { StyleSheet, View } from 'react-native';
import { defaultSortFunc } from '@/base/defaults';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { ColorMap } from '@/theme/colorMap';
import { EvenRowsList } from './EvenRowsList';
import { keepRowState } from './keepRowState';
import type { LazyFlatListProps } from './listProps';
import { narrowItems } from './narrowItems';
import { PagedList } from './PagedList';
import { useRestartingLazyList } from './useRestartingLazyList';

/** A long list or grid that grows by a page whenever its end comes near. */
export function LazyFlatList<Item>({
  items,
  searchFunction,
  filterFunction,
  selectedFilters,
  ...pagesProps
}: LazyFlatListProps<Item>) {
  // Must keep its identity between renders: `Pages` compares it by `!==`, so a function written
  // inline by the caller would send the list back to page one whenever the caller renders.
  const { searchString, sortFunction = defaultSortFunc } = pagesProps;
  const shownItems = narrowItems(items, { searchString, searchFunction, filterFunction, selectedFilters });
  // Copied first, since `sort` works in place and `narrowItems` returns the caller's own array
  // when there is nothing to narrow by.
  return <Pages {...pagesProps} items={[...shownItems].sort(sortFunction)} sortFunction={sortFunction} />;
}

type PagesProps<Item> = Omit<LazyFlatListProps<Item>, 'searchFunction' | 'filterFunction' | 'selectedFilters'>;

/** Separate from the search, which would otherwise run twice: pages that start again are drawn twice. */
function Pages<Item>({
  items,
  searchString = '',
  sortFunction,
  renderItem,
  renderListEmptyComponent,
  loading = false,
  numberColumns,
  flatListStyle,
  isShowListWrapper = false,
  refreshControl,
  getItemLayout,
  reusesRows = false,
}: PagesProps<Item>) {
  // New items alone don't restart the pages: at page two of 45 items, 40 are still shown after a
  // refresh.
  const { lazyList, isLoading, onLoadMore } = useRestartingLazyList(items, [searchString, sortFunction]);
  if (loading) return <CenteredSpinner />;
  if (lazyList.length === 0) return renderListEmptyComponent(searchString);

  const listProps = {
    rows: lazyList,
    sortedBy: sortFunction,
    isLoading,
    onLoadMore,
    hidesScrollBar: true,
    contentStyle: flatListStyle,
    refreshControl,
  };
  // `EvenRowsList` takes the height of the first row for all; that row exists, as the empty case
  // has returned above. `numberColumns` doesn't reach it.
  const list =
    reusesRows && getItemLayout ? (
      <EvenRowsList {...listProps} renderRow={renderItem} rowHeight={getItemLayout(lazyList, 0).length} />
    ) : (
      <PagedList
        {...listProps}
        renderRow={reusesRows ? renderItem : keepRowState(renderItem)}
        columns={numberColumns}
        getItemLayout={getItemLayout}
      />
    );
  return isShowListWrapper ? <View style={styles.wrapper}>{list}</View> : list;
}

const styles = StyleSheet.create({
  wrapper: {
    flex: 1,
    marginHorizontal: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: ColorMap.backgroundSecondary,
  },
});
