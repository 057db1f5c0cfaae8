import { Image } from 'expo-image';
import type { PictureProps } from './types';

/** A picture that is kept on the device once it has been loaded. */
export function Picture(props: PictureProps) {
  return <Image {...props} />;
}
