import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ColorMap } from '@/theme/colorMap';
import { type QrFrame, useCreateQrPayload } from './useCreateQrPayload';

const BORDER = 2;

export interface QrPayloadProps {
  value: Uint8Array;
  /** Shows the bytes as they are, in one code. */
  skipEncoding?: boolean;
  size?: number | string;
  style?: StyleProp<ViewStyle>;
}

/** Bytes for the camera of another device: one code, or several in turn. */
export function QrPayload({ value, skipEncoding, size = 250, style }: QrPayloadProps) {
  const { images, index } = useCreateQrPayload(value, skipEncoding);
  if (images.length === 0) return null;
  const side = Number(size);
  return (
    <View style={[styles.card, style]}>
      <View style={[styles.box, { width: side, height: side }]}>
        {images.map((image, position) => (
          // oxlint-disable-next-line react/no-array-index-key -- the frames have no other name
          <Picture key={position} image={image} size={side - 2 * BORDER} isShown={position === index} />
        ))}
      </View>
    </View>
  );
}

/** Turning to the next one changes the opacity of a view alone: no code is drawn while they run. */
function Picture({ image, size, isShown }: { image: QrFrame; size: number; isShown: boolean }) {
  return (
    <View style={[styles.picture, { opacity: isShown ? 1 : 0 }]}>
      <Svg width={size} height={size} viewBox={`0 0 ${image.side} ${image.side}`}>
        <Path d={image.outline} fill="#000" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cameras find a code by the light around it: four squares wide, or it melts into the dark screen.
  card: { alignSelf: 'center', padding: 10, backgroundColor: ColorMap.light },
  box: { borderWidth: BORDER, borderColor: ColorMap.light },
  picture: { position: 'absolute', top: 0, left: 0 },
});
