import { useDeferredValue, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Pictures cost more than the rest of a row. They follow a moment after its texts, so that neither the first sight of a
 * list nor the answer to a typed letter waits for them.
 */
export function LatePicture({ size, children }: { size: number; children: ReactElement }) {
  const picture = useDeferredValue(children, null);
  // The row may already be another one's.
  const isStale = picture !== children;
  return <View style={[{ width: size, height: size }, isStale && styles.stale]}>{picture}</View>;
}

const styles = StyleSheet.create({ stale: { opacity: 0 } });
