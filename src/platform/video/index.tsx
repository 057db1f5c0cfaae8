import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import type { VideoProps } from './types';

/** Plays at once, without sound, again and again. */
export function Video({ source, onLoad, onError, style }: VideoProps) {
  const player = useVideoPlayer(source, (created) => {
    created.loop = true;
    created.muted = true;
    created.play();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') onLoad();
    if (status === 'error') onError();
  });
  return <VideoView player={player} contentFit="contain" nativeControls={false} style={style} />;
}
