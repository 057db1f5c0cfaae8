import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/** In points: below it the header rests at one of the two ends. */
const SNAP_OFFSET = 40;

/** The value that belongs to an offset on the way from one to the other. */
function between(offset: number, from: number, to: number, start: number, end: number): number {
  'worklet';
  return interpolate(offset, [from, to], [start, end], Extrapolation.CLAMP);
}

/** How the head of a list fades while the list scrolls, and a fixed bar takes over from the row that has scrolled out. */
export function useHeaderAnimation() {
  const offset = useSharedValue(0);
  const position = useSharedValue(0);
  const isSnapping = useSharedValue(false);

  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => {
    const direction = y - position.get();
    position.set(y);
    if (isSnapping.get()) return;
    if (y >= SNAP_OFFSET) {
      offset.set(y);
    } else if (direction !== 0) {
      isSnapping.set(true);
      const snapped = withTiming(direction > 0 ? SNAP_OFFSET : 0, undefined, () => {
        isSnapping.set(false);
        // A fast finger is far away by now.
        if (position.get() > SNAP_OFFSET) offset.set(position.get());
      });
      offset.set(snapped);
    }
  });

  // Each style must read the offset itself: it is only redrawn for the values it names.
  const headerStyle = useAnimatedStyle(() => ({
    opacity: between(offset.get(), 0, 200, 1, 0),
    transform: [{ translateY: between(offset.get(), 0, 200, 0, -10) }],
  }));
  const actionsStyle = useAnimatedStyle(() => ({
    opacity: between(offset.get(), 210, 218, 1, 0),
    transform: [{ translateY: between(offset.get(), 210, 218, 0, -40) }],
  }));
  const fixedBarStyle = useAnimatedStyle(() => ({
    opacity: between(offset.get(), 218, 220, 0, 1),
    zIndex: Math.round(between(offset.get(), 218, 220, 0, 100)),
  }));
  return { onScroll, headerStyle, actionsStyle, fixedBarStyle };
}
