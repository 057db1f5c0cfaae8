import { File } from 'expo-file-system';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { loadImage } from 'react-native-nitro-image';
import { createBarcodeScanner } from 'react-native-vision-camera-barcode-scanner';

/** The picked photo's location; null when the user picked none. */
export async function pickPhoto(): Promise<string | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  return assets?.[0]?.uri ?? null;
}

async function readQr(filePath: string): Promise<string | null> {
  const photo = await loadImage({ filePath });
  const reader = createBarcodeScanner({ barcodeFormats: ['qr-code'] });
  try {
    const [code] = await reader.scanCodesInImageAsync(photo);
    return code?.rawValue ?? null;
  } finally {
    reader.dispose();
    photo.dispose();
  }
}

/** The text of the first QR code in the picked photo, which can be read only once; null when it shows none. */
export async function readQrFromPhoto(uri: string): Promise<string | null> {
  try {
    return await readQr(uri);
  } finally {
    // The picker's copy may show a private key. Where Android can't tell the kind of a file, it gives the user's own one.
    if (uri.startsWith('file:')) new File(uri).delete();
  }
}
