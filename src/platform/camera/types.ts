import type { StyleProp, ViewStyle } from 'react-native';

/** "blocked": the system asks no more; only the app's page in the system settings can change it. */
export type CameraPermission = 'granted' | 'denied' | 'blocked' | 'undetermined';

export interface QrCameraProps {
  /**
   * Called for each code in view, again and again while it stays there. A code that holds bytes rather than text has
   * the empty text; `codewords` are the symbol's data codewords as hexadecimal text.
   */
  onCode: (text: string, codewords: string) => void;
  /** Default true; false pauses the reading. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
}
