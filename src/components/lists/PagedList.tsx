import { useRef, type ReactElement } from 'react';
import { FlatList, type RefreshControlProps, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollViewStyle } from '@/theme/sharedStyles';
import { ActivityLoading } from './ActivityLoading';
import type { GetItemLayout } from './listProps';
import { useBackToTop } from './useBackToTop';

export interface PagedListProps<Row> {
  rows: Row[];
  renderRow: (row: { item: Row; index: number }) => ReactElement | null;
  /** When it changes, the list goes back to its top. */
  sortedBy?: unknown;
  isLoading: boolean;
  onLoadMore: () => void;
  columns?: number;
  hidesScrollBar?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  refreshControl?: ReactElement<RefreshControlProps>;
  getItemLayout?: GetItemLayout;
}

const grid = {
  row: { justifyContent: 'space-between' },
  content: { paddingHorizontal: 8, paddingBottom: 16, gap: 16 },
} as const;

const getPlace = (_: unknown, index: number) => String(index);

/** The shown pages of a list, with a spinner while the next one comes. */
export function PagedList<Row>({
  rows,
  renderRow,
  sortedBy,
  isLoading,
  onLoadMore,
  columns = 1,
  hidesScrollBar = false,
  contentStyle,
  refreshControl,
  getItemLayout,
}: PagedListProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useBackToTop(sortedBy, () => list.current?.scrollToOffset({ offset: 0, animated: false }));
  return (
    <FlatList
      // A list can't change the number of its columns.
      key={columns}
      ref={list}
      data={rows}
      renderItem={renderRow}
      // Cells are reused for whatever item comes to their place; see `keepRowState`.
      keyExtractor={getPlace}
      numColumns={columns}
      {...(columns > 1 && { columnWrapperStyle: grid.row })}
      contentContainerStyle={columns > 1 ? grid.content : contentStyle}
      style={ScrollViewStyle}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={!hidesScrollBar}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      onEndReached={onLoadMore}
      onEndReachedThreshold={0.5}
      ListFooterComponent={isLoading ? ActivityLoading : undefined}
      refreshControl={refreshControl}
      getItemLayout={getItemLayout}
    />
  );
}
