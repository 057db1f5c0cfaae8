import { useContext, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { dismissKeyboard } from '@/platform/keyboard';
import { InFrontContext } from './InFrontContext';

export interface LayerProps {
  /** Something lies above: fingers, keyboards and screen readers don't reach this layer. */
  isCovered: boolean;
  /** In ms, when it comes. It goes at once: people wait for what lies beneath. */
  fadeDuration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One of the layers that fill the app's window. Nothing in the app has a window of its own. */
export function Layer({ isCovered, fadeDuration, style, children }: LayerProps) {
  const isInFront = useContext(InFrontContext) && !isCovered;
  // In this phase, in which the lowest layer comes first: a field of the new one may ask for the keyboard.
  useLayoutEffect(() => {
    if (isCovered) dismissKeyboard();
  }, [isCovered]);

  return (
    <Animated.View
      // Otherwise phones would create the view only when it is covered, and attach all its children again.
      collapsable={false}
      {...(isCovered && outOfReach)}
      entering={fadeDuration ? FadeIn.duration(fadeDuration) : undefined}
      style={[StyleSheet.absoluteFill, style, isCovered && styles.covered]}
    >
      <InFrontContext value={isInFront}>{children}</InFrontContext>
    </Animated.View>
  );
}

/** `inert` is for browsers; phones don't know it. */
const outOfReach = { 'aria-hidden': true, inert: true };

const styles = StyleSheet.create({ covered: { pointerEvents: 'none' } });
