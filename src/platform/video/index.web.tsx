import { unstable_createElement as createElement } from 'react-native-web';
import type { VideoProps } from './types';

export const Video = ({ source, onLoad, onError, style }: VideoProps) =>
  createElement('video', {
    src: source,
    autoPlay: true,
    loop: true,
    muted: true,
    playsInline: true,
    onLoadedData: onLoad,
    onError,
    style: [{ objectFit: 'contain' }, style],
  });
