import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View, type ScrollViewInstance } from 'react-native';
import { deviceHeight } from '@/core/device';
import { ScrollViewStyle } from '@/theme/sharedStyles';
import { ActivityLoading } from './ActivityLoading';
import type { PagedListProps } from './PagedList';
import { useBackToTop } from './useBackToTop';

/** As many as a finger can fling past before the next ones are drawn. */
const ROWS_AROUND = 20;

export interface EvenRowsListProps<Row> extends Omit<PagedListProps<Row>, 'columns' | 'getItemLayout'> {
  rowHeight: number;
}

/**
 * A paged list of rows that have one height and no state. It updates the rows in sight first, so that a typed letter is
 * answered several times sooner than by the general list.
 */
export function EvenRowsList<Row>({
  rows,
  rowHeight,
  renderRow,
  sortedBy,
  isLoading,
  onLoadMore,
  hidesScrollBar = false,
  contentStyle,
  refreshControl,
}: EvenRowsListProps<Row>) {
  const scroller = useRef<ScrollViewInstance>(null);
  useBackToTop(sortedBy, () => scroller.current?.scrollTo({ y: 0, animated: false }));

  const [height, setHeight] = useState(deviceHeight);
  const [scrolledRows, setScrolledRows] = useState(0);
  const countInSight = Math.ceil(height / rowHeight);
  // The list may just have become shorter than it was scrolled.
  const firstInSight = Math.max(0, Math.min(scrolledRows, rows.length - countInSight));
  const endOfSight = firstInSight + countInSight;
  const firstDrawn = Math.max(0, firstInSight - ROWS_AROUND);

  const isEndNear = firstInSight + countInSight * 1.5 >= rows.length;
  const nearEnd = isEndNear ? rows.at(-1) : undefined;
  const loadMore = useEffectEvent(onLoadMore);
  useEffect(() => {
    if (nearEnd !== undefined) loadMore();
  }, [nearEnd]);

  return (
    <ScrollView
      ref={scroller}
      style={ScrollViewStyle}
      contentContainerStyle={contentStyle}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={!hidesScrollBar}
      refreshControl={refreshControl}
      scrollEventThrottle={1}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => setScrolledRows(Math.floor(nativeEvent.contentOffset.y / rowHeight))}
    >
      <View style={{ height: rows.length * rowHeight, paddingTop: firstDrawn * rowHeight }}>
        {rows.slice(firstDrawn, endOfSight + ROWS_AROUND).map((item, place) => {
          const index = firstDrawn + place;
          return (
            <EvenRow
              // An item is drawn into the row that is already at its place.
              key={index}
              item={item}
              index={index}
              height={rowHeight}
              isInSight={index >= firstInSight && index < endOfSight}
              renderRow={renderRow}
            />
          );
        })}
      </View>
      {isLoading && <ActivityLoading />}
    </ScrollView>
  );
}

interface EvenRowProps<Row> extends Pick<PagedListProps<Row>, 'renderRow'> {
  item: Row;
  index: number;
  height: number;
  isInSight: boolean;
}

/** Out of sight a row follows its item a moment later. */
function EvenRow<Row>({ item, index, height, isInSight, renderRow }: EvenRowProps<Row>) {
  const lateItem = useDeferredValue<Row | null>(item, null);
  const shownItem = isInSight ? item : lateItem;
  return shownItem === null ? <View style={{ height }} /> : renderRow({ item: shownItem, index });
}
