import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** Its address. */
  source: string;
  onLoad: () => void;
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}
