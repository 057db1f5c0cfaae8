import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { Slide, SlidingViewProps } from './types';

export function useSlide(): Slide {
  const offset = useSharedValue(0);
  return {
    offset,
    slideTo: (destination) => {
      'worklet';
      offset.set(withTiming(destination, { duration: 250 }));
    },
  };
}

export function SlidingView({ slide: { offset }, drag, style, children }: SlidingViewProps) {
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[style, slideStyle]}>{children}</Animated.View>
    </GestureDetector>
  );
}
