import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type RefreshControlProps,
  type ViewInstance,
} from 'react-native';

/** How far a finger pulls before letting go refreshes. */
const PULL_DISTANCE = 80;

/**
 * The browser's own one never refreshes. A scroll view hands itself over as the child, with its own style, which must
 * not count twice: this control takes no part in the layout.
 */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  progressBackgroundColor,
  children,
}: RefreshControlProps) {
  const frame = useRef<ViewInstance>(null);
  const [pull, setPull] = useState({ start: 0, distance: 0, top: 0 });
  const isPulled = pull.distance > 0;

  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    const scroller = frame.current instanceof HTMLElement ? frame.current.firstElementChild : null;
    const isAtTop = scroller instanceof HTMLElement && scroller.scrollTop <= 0;
    setPull({ start: isAtTop ? getY(nativeEvent) : Infinity, distance: 0, top: isAtTop ? scroller.offsetTop : 0 });
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    const distance = Math.min(getY(nativeEvent) - pull.start, PULL_DISTANCE);
    if (distance > 0 || isPulled) setPull({ ...pull, distance: Math.max(0, distance) });
  };
  const end = () => {
    if (pull.distance >= PULL_DISTANCE) void onRefresh?.();
    setPull({ ...pull, distance: 0 });
  };
  const isListening = enabled && !refreshing;

  return (
    <View
      ref={frame}
      style={styles.frame}
      onTouchStart={isListening ? begin : undefined}
      onTouchMove={isListening ? move : undefined}
      onTouchEnd={isListening ? end : undefined}
    >
      {children}
      {(refreshing || isPulled) && (
        <View
          accessibilityRole="progressbar"
          style={[
            styles.indicator,
            { top: pull.top + (refreshing ? 16 : pull.distance / 2 - 24), backgroundColor: progressBackgroundColor },
          ]}
        >
          <ActivityIndicator animating color={tintColor ?? '#fff'} />
        </View>
      )}
    </View>
  );
}

const getY = ({ touches }: GestureResponderEvent['nativeEvent']): number => touches[0]?.pageY ?? 0;

const styles = StyleSheet.create({
  frame: { display: 'contents' },
  indicator: {
    position: 'absolute',
    alignSelf: 'center',
    zIndex: 1,
    padding: 8,
    borderRadius: 999,
    pointerEvents: 'none',
  },
});
