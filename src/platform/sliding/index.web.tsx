import { useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import type { Slide, SlidingViewProps } from './types';

/**
 * The phones' library has no thread of its own here: each time the screen builds a list, the view would stand still.
 * What the browser animates by itself goes on.
 */
class BrowserSlide implements Slide {
  private view: HTMLElement | null = null;
  private movement: Animation | undefined;
  private destination = 0;

  readonly attach = (view: ViewInstance | null) => {
    this.view = view instanceof HTMLElement ? view : null;
  };

  readonly offset = {
    // Only a view that slides by itself is asked where it is: the answer takes a layout of the page.
    get: () =>
      this.view && this.movement?.playState === 'running'
        ? new DOMMatrix(getComputedStyle(this.view).transform).m42
        : this.destination,
    set: (offset: number) => {
      this.movement?.cancel();
      this.destination = offset;
      this.view?.style.setProperty('transform', `translateY(${offset}px)`);
    },
  };

  readonly slideTo = (destination: number) => {
    const start = this.offset.get();
    this.offset.set(destination);
    this.movement = this.view?.animate(
      { transform: [`translateY(${start}px)`, `translateY(${destination}px)`] },
      { duration: 250, easing: 'ease-in-out' },
    );
  };
}

export function useSlide(): BrowserSlide {
  const [slide] = useState(() => new BrowserSlide());
  return slide;
}

/**
 * Here the gesture library loses a move whenever the finger crosses the edge of its view, and a finger that drags a
 * sheet by its handle does so again and again. Hence it gets a view that stands still around the one that slides.
 */
export function SlidingView({ slide, drag, style, children }: SlidingViewProps & { slide: BrowserSlide }) {
  return (
    <GestureDetector gesture={drag}>
      <View style={styles.surroundings}>
        <View ref={slide.attach} style={style}>
          {children}
        </View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  surroundings: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
