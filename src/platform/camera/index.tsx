import { View } from 'react-native';
import { useCameraDevice } from 'react-native-vision-camera';
import { CodeScanner } from 'react-native-vision-camera-barcode-scanner';
import { toCodewords } from './toCodewords';
import type { QrCameraProps } from './types';

export { askForCamera, getCameraPermission } from './permission';

export function QrCamera({ onCode, isActive = true, style }: QrCameraProps) {
  // The scanner throws on a device without a camera.
  if (!useCameraDevice('back')) return <View style={style} />;
  return (
    <CodeScanner
      style={style}
      isActive={isActive}
      barcodeFormats={['qr-code']}
      onBarcodeScanned={(codes) => {
        for (const { rawValue, rawBytes } of codes) {
          onCode(rawValue ?? '', rawBytes ? toCodewords(new Uint8Array(rawBytes)) : '');
        }
      }}
      // The preview stays black; the user can still pick a photo or go back.
      onError={() => undefined}
    />
  );
}
