import { useEffect, useRef } from 'react';
import { StyleSheet, View, type FlatList } from 'react-native';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { ColorMap } from '@/theme/colorMap';
import { keepRowState } from './keepRowState';
import type { LazyFlatListProps } from './listProps';
import { narrowItems } from './narrowItems';
import { PagedList } from './PagedList';
import { useRestartingLazyList } from './useRestartingLazyList';

/** Keeps the order of the items. */
export const defaultSortFunc = (): number => 0;

/** A long list or grid that grows by a page whenever its end comes near. */
export function LazyFlatList<Item>({
  items,
  sortFunction = defaultSortFunc,
  renderItem,
  renderListEmptyComponent,
  loading = false,
  numberColumns,
  flatListStyle,
  isShowListWrapper = false,
  refreshControl,
  getItemLayout,
  reusesRows = false,
  ...narrowing
}: LazyFlatListProps<Item>) {
  const { searchString = '' } = narrowing;
  const list = useRef<FlatList<Item>>(null);
  const shownItems = [...narrowItems(items, narrowing)].sort(sortFunction);
  const { lazyList, isLoading, onLoadMore } = useRestartingLazyList(shownItems, [searchString, sortFunction]);

  const sortedBy = useRef(sortFunction);
  useEffect(() => {
    if (sortedBy.current !== sortFunction) {
      sortedBy.current = sortFunction;
      list.current?.scrollToOffset({ offset: 0, animated: false });
    }
  }, [sortFunction]);

  if (loading) return <CenteredSpinner />;
  if (lazyList.length === 0) return renderListEmptyComponent(searchString);
  const pagedList = (
    <PagedList
      ref={list}
      rows={lazyList}
      renderRow={reusesRows ? renderItem : keepRowState(renderItem)}
      isLoading={isLoading}
      onLoadMore={onLoadMore}
      columns={numberColumns}
      hidesScrollBar
      contentStyle={flatListStyle}
      refreshControl={refreshControl}
      getItemLayout={getItemLayout}
    />
  );
  return isShowListWrapper ? <View style={styles.wrapper}>{pagedList}</View> : pagedList;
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
