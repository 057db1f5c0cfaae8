declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** An element of the page that takes react-native's styles. */
  export function unstable_createElement(tag: string, props: Record<string, unknown>): ReactElement;
}
