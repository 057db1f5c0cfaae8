import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PanGesture } from 'react-native-gesture-handler';

/** Moves a `SlidingView` up and down. In points, growing downwards; all of it also works in worklets. */
export interface Slide {
  /** Where the view is at this moment. Setting it takes the view there at once, as when a finger drags it. */
  offset: { get: () => number; set: (offset: number) => void };
  /** Takes a quarter of a second and goes on while the script thread is busy. */
  slideTo: (offset: number) => void;
}

export interface SlidingViewProps {
  slide: Slide;
  drag: PanGesture;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
