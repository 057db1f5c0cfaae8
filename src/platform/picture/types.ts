import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  /** An address, or a picture that ships with the app. */
  source?: string | number | { uri: string };
  contentFit?: 'cover' | 'contain';
  priority?: 'low' | 'normal' | 'high';
  cachePolicy?: 'none' | 'disk' | 'memory' | 'memory-disk';
  /** In points. */
  blurRadius?: number;
  accessibilityLabel?: string;
  onLoad?: () => void;
  /** After success and failure alike. */
  onLoadEnd?: () => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}
