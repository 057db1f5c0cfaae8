import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import type { PackagedPicture } from '@/assets/packagedPicture';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ActivityIndicator } from '../activity-indicator/ActivityIndicator';
import { Squircle } from '../squircle/Squircle';
import { useLateSpinner } from './useLateSpinner';

export type PictureSource = PackagedPicture | { uri: string };
export type ImageShape = 'default' | 'square' | 'circle' | 'squircle';

export interface ImageProps extends Omit<PictureProps, 'source' | 'contentFit' | 'onLoadEnd'> {
  /** A packaged picture, a remote one, or a remote one's address as text. */
  src?: PictureSource | string | null;
  shape?: ImageShape;
  /** Width and height of the picture and of its squircle, in points. */
  squircleSize?: number;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A picture in one of four shapes, with a spinner until it is loaded or has failed. */
export function Image({
  src,
  shape = 'default',
  squircleSize,
  resizeMode = 'cover',
  onError,
  style,
  containerStyle,
  ...props
}: ImageProps) {
  const { borderRadiusLG } = useQuilletTheme().qlThemes;
  const spinnerState = useLateSpinner(typeof src === 'object' ? src?.uri : src);

  const size = squircleSize ? { width: squircleSize, height: squircleSize } : undefined;
  const corners = { default: { borderRadius: borderRadiusLG }, square: {}, circle: styles.circle, squircle: {} }[shape];

  const rasterStyle = [corners, shape === 'square' && styles.laidOver, size, styles.transparent, style];
  const isDrawing = typeof src === 'string' && /\.svg$/i.test(src);

  const picture = (
    <Picture
      source={src ?? undefined}
      // Pictures that are named by their address alone never change behind it.
      {...(typeof src === 'string' && { priority: 'high', cachePolicy: 'memory-disk' })}
      contentFit={isDrawing ? 'contain' : resizeMode}
      {...props}
      onLoadEnd={spinnerState.end}
      onError={() => {
        spinnerState.end();
        onError?.();
      }}
      style={isDrawing ? (size ?? styles.filling) : rasterStyle}
    />
  );
  const spinner = spinnerState.isSpinning && (
    <View accessible accessibilityRole="progressbar" style={[StyleSheet.absoluteFill, styles.centered, corners]}>
      <ActivityIndicator size={squircleSize ? squircleSize / 2 : 20} indicatorColor="#737373" />
    </View>
  );

  return (
    <View style={[styles.frame, containerStyle]}>
      {shape === 'squircle' ? (
        <Squircle customSize={squircleSize} backgroundColor="transparent" containerStyle={styles.centered}>
          {picture}
          {spinner}
        </Squircle>
      ) : (
        <>
          {picture}
          {spinner}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'relative' },
  circle: { borderRadius: 999 },
  laidOver: { position: 'absolute', top: 0, left: 0 },
  filling: { width: '100%', height: '100%' },
  transparent: { backgroundColor: 'transparent' },
  centered: { alignItems: 'center', justifyContent: 'center' },
});
