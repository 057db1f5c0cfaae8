import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type { TurningProps } from './types';

/** Turns its content once a second, outside the script thread: busy scripts don't stop it. */
export function Turning({ style, children }: TurningProps) {
  return <Animated.View style={[turning, style]}>{children}</Animated.View>;
}

const turning: CSSStyle<ViewStyle> = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '1s',
  animationTimingFunction: 'linear',
  // An indicator that was forgotten on the screen does not turn for ever.
  animationIterationCount: 200,
};
