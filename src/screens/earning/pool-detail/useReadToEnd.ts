import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** In points: this near to its end a list counts as read. */
const END_ZONE = 20;

/** Whether the user has seen a list to its end: at once when it fits into its place. */
export function useReadToEnd() {
  const [heights, setHeights] = useState({ view: 0, content: 0 });
  const [hasReachedEnd, setHasReachedEnd] = useState(false);

  return {
    isRead: hasReachedEnd || heights.content <= heights.view,
    scrollProps: {
      scrollEventThrottle: 400,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        setHeights((old) => ({ ...old, view: nativeEvent.layout.height })),
      onContentSizeChange: (_width: number, content: number) => setHeights((old) => ({ ...old, content })),
      onScroll: ({
        nativeEvent: { layoutMeasurement, contentOffset, contentSize },
      }: NativeSyntheticEvent<NativeScrollEvent>) => {
        if (layoutMeasurement.height + contentOffset.y >= contentSize.height - END_ZONE) setHasReachedEnd(true);
      },
    },
  };
}
