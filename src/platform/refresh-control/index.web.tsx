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
  /** Where the finger came down, if the list was at its top. Nothing is drawn from it: most touches only scroll. */
  const start = useRef<{ y: number; top: number }>(null);
  const [pull, setPull] = useState({ distance: 0, top: 0 });

  const letGo = () => {
    if (pull.distance > 0) setPull({ ...pull, distance: 0 });
  };
  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    const scroller = frame.current instanceof HTMLElement ? frame.current.firstElementChild : null;
    const isAtTop = scroller instanceof HTMLElement && scroller.scrollTop <= 0;
    // A touch that the browser took away has no end.
    letGo();
    start.current = isAtTop ? { y: getY(nativeEvent), top: scroller.offsetTop } : null;
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    if (!start.current) return;
    const { y, top } = start.current;
    const distance = Math.max(0, Math.min(getY(nativeEvent) - y, PULL_DISTANCE));
    if (distance !== pull.distance) setPull({ distance, top });
  };
  const end = () => {
    if (pull.distance >= PULL_DISTANCE) void onRefresh?.();
    letGo();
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
      {(refreshing || pull.distance > 0) && (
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
