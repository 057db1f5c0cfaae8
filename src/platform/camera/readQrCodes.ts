import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import decoderAddress from 'zxing-wasm/reader/zxing_reader.wasm';
import { toCodewords } from './toCodewords';

// By default the library would fetch its decoder from a public server.
prepareZXingModule({ overrides: { locateFile: () => decoderAddress } });

export interface QrCode {
  text: string;
  codewords: string;
}

/** The codes that a picture shows. The browser build's reader. */
export async function readQrCodes(picture: Blob | ImageData): Promise<QrCode[]> {
  const codes = await readBarcodes(picture, { formats: ['QRCode'] });
  return codes.map(({ text, bytes, contentType }) => ({
    text: contentType === 'Binary' ? '' : text,
    codewords: toCodewords(bytes),
  }));
}
