import { captureRef, captureScreen as capture } from 'react-native-view-shot';
import type { CaptureTarget } from './types';

/** The drawn view as PNG, in Base64. */
export const captureView = (view: CaptureTarget): Promise<string> =>
  captureRef(view, { format: 'png', result: 'base64' });

/** The whole screen as a JPEG file; returns its address. */
export const captureScreen = (): Promise<string> => capture({ format: 'jpg', quality: 1 });
