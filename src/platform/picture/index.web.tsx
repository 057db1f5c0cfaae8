import { StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import type { PictureProps } from './types';

interface PictureEvent {
  currentTarget: HTMLImageElement;
}

/**
 * The browser's own picture element, which also sees to caching. A list of tokens has dozens of pictures, and here the
 * phone's component takes several times as long to draw one.
 */
export function Picture({
  source,
  contentFit = 'cover',
  blurRadius,
  accessibilityLabel,
  onLoad,
  onLoadEnd,
  onError,
  style,
}: PictureProps) {
  const address = typeof source === 'object' ? source.uri : source;
  return createElement('img', {
    alt: accessibilityLabel ?? '',
    src: address || undefined,
    draggable: false,
    onLoad: ({ currentTarget }: PictureEvent) => {
      currentTarget.style.visibility = '';
      onLoad?.();
      onLoadEnd?.();
    },
    onError: ({ currentTarget }: PictureEvent) => {
      // Nothing, in place of the browser's sign for a broken picture.
      currentTarget.style.visibility = 'hidden';
      onError?.();
      onLoadEnd?.();
    },
    // Without an address the browser would draw a frame.
    style: [styles[contentFit], style, !!blurRadius && { filter: `blur(${blurRadius}px)` }, !address && styles.absent],
  });
}

const styles = StyleSheet.create({
  cover: { objectFit: 'cover' },
  contain: { objectFit: 'contain' },
  absent: { opacity: 0 },
});
