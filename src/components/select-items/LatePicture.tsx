import { useDeferredValue, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

const ROW_PADDING = 12;

/** Where a row's texts begin beside a picture of this size. */
export const getTextStart = (pictureSize: number): number => ROW_PADDING + pictureSize + 12;

export interface LatePictureProps {
  children: ReactElement;
  /** From the left edge of the picture's container. */
  left?: number;
}

/**
 * Pictures cost more than the rest of a row. They follow a moment after its texts, so that neither the first sight of a
 * list nor the answer to a typed letter waits for them. They take no part in the row's layout, which stays as it is.
 */
export function LatePicture({ children, left = ROW_PADDING }: LatePictureProps) {
  const picture = useDeferredValue(children, null);
  // The row may already be another one's.
  const isStale = picture !== children;
  return <View style={[styles.place, { left }, isStale && styles.stale]}>{picture}</View>;
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  // Leaving it out is cheaper to paint than making it transparent.
  stale: { display: 'none' },
});
