import { type ComponentType, lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

export type DeferredPicture = ComponentType<SvgProps>;

type Size = NonNullable<SvgProps['width']>;

/**
 * A picture whose code is loaded when it is first drawn. Until then it holds its place with an empty box
 * of the same size, so a screen needs no loading boundary for it.
 */
export function deferredPicture(
  load: () => Promise<DeferredPicture>,
  width: Size,
  height: Size = width,
): DeferredPicture {
  const Loaded = lazy(async () => ({ default: await load() }));

  return function DeferredPicture(props) {
    const box = { width: props.width ?? width, height: props.height ?? height };
    return (
      <Suspense fallback={<View style={[box, props.style]} />}>
        <Loaded {...props} />
      </Suspense>
    );
  };
}
