import { pickFile } from '../pickFile';

/** The picked photo's location; null when the user picked none. */
export async function pickPhoto(): Promise<string | null> {
  const file = await pickFile('image/*');
  return file && URL.createObjectURL(file);
}

/** The text of the first QR code in the photo; null when it shows none. */
export async function readQrFromPhoto(uri: string): Promise<string | null> {
  const { readQrCodes } = await import('../camera/readQrCodes');
  const photo = await fetch(uri);
  const [code] = await readQrCodes(await photo.blob());
  return code?.text ?? null;
}
