import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/Images';
import { ActivityIndicator } from '@/components/design-system-ui';
import { Picture } from '@/platform/picture';
import { Video } from '@/platform/video';
import { ColorMap } from '@/theme/colorMap';

export interface ImagePreviewProps {
  /** Of a picture or a video. */
  mainUrl?: string;
  /** Tried when the first one shows nothing. */
  backupUrl?: string;
  /** Which corners `borderRadius` rounds. */
  borderPlace?: 'full' | 'top' | 'bottom';
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

const getCorners = (place: ImagePreviewProps['borderPlace'], radius?: number): ViewStyle => ({
  ...(place !== 'bottom' && place && { borderTopLeftRadius: radius, borderTopRightRadius: radius }),
  ...(place !== 'top' && place && { borderBottomLeftRadius: radius, borderBottomRightRadius: radius }),
});

const getFileName = (url = '') => url.slice(url.lastIndexOf('/') + 1);

/** A picture or a looping video, whatever lies at the address; the app's own picture when nothing can be shown. */
export const ImagePreview = ({ borderPlace, borderRadius, style, ...urls }: ImagePreviewProps) => (
  <View style={[styles.box, getCorners(borderPlace, borderRadius), style]}>
    {/* Another server for the same file is no reason to load it again. */}
    <Media key={getFileName(urls.mainUrl)} {...urls} />
  </View>
);

function Media({ mainUrl, backupUrl }: Pick<ImagePreviewProps, 'mainUrl' | 'backupUrl'>) {
  // An address does not say what is there: each is tried as a picture first, then as a video.
  const [tries] = useState(() =>
    [...new Set([mainUrl, backupUrl])].flatMap((url) => (url ? [{ url }, { url, isVideo: true }] : [])),
  );
  const [position, setPosition] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  const current = tries[position];
  const tryNext = () => setPosition(position + 1);

  if (!current) return <Picture source={Images.default} contentFit="contain" style={styles.filling} />;
  const { url, isVideo = false } = current;
  return (
    <>
      {isVideo ? (
        <Video source={url} onLoad={() => setIsLoading(false)} onError={tryNext} style={styles.filling} />
      ) : (
        <Picture
          key={url}
          source={url}
          contentFit="contain"
          onLoad={() => setIsLoading(false)}
          onError={tryNext}
          style={styles.filling}
        />
      )}
      {isLoading && (
        <View style={styles.spinner}>
          <ActivityIndicator size={30} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: ColorMap.dark1 },
  filling: { width: '100%', height: '100%' },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
