import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

/** What a camera that looks at the screen reads. */
export async function readQrCode(page: Page): Promise<string | undefined> {
  const wasmBinary = await readFile('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm');
  await prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasmBinary).buffer }, fireImmediately: true });
  const [code] = await readBarcodes(new Uint8Array(await page.screenshot()), { formats: ['QRCode'] });
  return code?.text;
}
