import { View, type ViewInstance } from 'react-native';
import type { TurningProps } from './types';

function turn(view: ViewInstance | null): void {
  if (view instanceof HTMLElement) view.animate({ rotate: ['0deg', '360deg'] }, { duration: 1000, iterations: 200 });
}

/** By the browser's own means: the phones' library takes long to load, just when the first screen is awaited. */
export function Turning({ style, children }: TurningProps) {
  return (
    <View ref={turn} style={style}>
      {children}
    </View>
  );
}
