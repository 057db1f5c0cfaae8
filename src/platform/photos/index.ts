import { launchImageLibraryAsync } from 'expo-image-picker';
import { loadImage } from 'react-native-nitro-image';
import { createBarcodeScanner } from 'react-native-vision-camera-barcode-scanner';

/** The picked photo's location; null when the user picked none. */
export async function pickPhoto(): Promise<string | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  return assets?.[0]?.uri ?? null;
}

/** The text of the first QR code in the photo; null when it shows none. */
export async function readQrFromPhoto(uri: string): Promise<string | null> {
  const photo = await loadImage({ filePath: uri });
  const reader = createBarcodeScanner({ barcodeFormats: ['qr-code'] });
  try {
    const [code] = await reader.scanCodesInImageAsync(photo);
    return code?.rawValue ?? null;
  } finally {
    reader.dispose();
    photo.dispose();
  }
}
