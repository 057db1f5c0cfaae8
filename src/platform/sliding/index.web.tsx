import { useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { Slide, SlidingViewProps } from './types';

/**
 * The phones' library has no thread of its own here: each time the screen builds a list, the view would stand still.
 * What the browser animates by itself goes on.
 */
class BrowserSlide implements Slide {
  private view: HTMLElement | null = null;

  readonly attach = (view: ViewInstance | null) => {
    this.view = view instanceof HTMLElement ? view : null;
  };

  readonly offset = {
    get: () => (this.view ? new DOMMatrix(getComputedStyle(this.view).transform).m42 : 0),
    set: (offset: number) => {
      this.view?.getAnimations().forEach((animation) => animation.cancel());
      this.view?.style.setProperty('transform', `translateY(${offset}px)`);
    },
  };

  readonly slideTo = (destination: number) => {
    const start = this.offset.get();
    this.offset.set(destination);
    this.view?.animate(
      { transform: [`translateY(${start}px)`, `translateY(${destination}px)`] },
      { duration: 250, easing: 'ease-in-out' },
    );
  };
}

export function useSlide(): BrowserSlide {
  const [slide] = useState(() => new BrowserSlide());
  return slide;
}

export function SlidingView({ slide, style, children }: SlidingViewProps & { slide: BrowserSlide }) {
  return (
    <View ref={slide.attach} style={style}>
      {children}
    </View>
  );
}
