import type { Page } from '@playwright/test';
import { toBuffer } from 'qrcode';

declare global {
  /** Of a page with a camera: shows it a picture, given as a data address. */
  var holdBeforeCamera: ((picture: string) => Promise<void>) | undefined;
}

function replaceCamera(): void {
  if (window !== window.top) return;
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d');
  let seen: ImageBitmap | undefined;
  const draw = () => {
    if (!seen) return;
    if (canvas.width !== seen.width || canvas.height !== seen.height) {
      Object.assign(canvas, { width: seen.width, height: seen.height });
    }
    context?.drawImage(seen, 0, 0);
  };
  // A stream sends a picture only when something was drawn, and may begin at any time.
  setInterval(draw, 50);
  navigator.mediaDevices.getUserMedia = async () => canvas.captureStream();
  globalThis.holdBeforeCamera = async (picture) => {
    seen = await createImageBitmap(await (await fetch(picture)).blob());
    draw();
  };
}

/**
 * Gives the page a camera that sees what the journey holds before it: also screenshots of another page. Call it before
 * the page opens, with `waitUntil: 'domcontentloaded'`: a video without a picture holds back "load".
 */
export async function giveCamera(page: Page): Promise<(picture: Buffer) => Promise<void>> {
  await page.addInitScript(replaceCamera);
  await page.context().grantPermissions(['camera']);
  return (picture) =>
    page.evaluate((url) => globalThis.holdBeforeCamera?.(url), `data:image/png;base64,${picture.toString('base64')}`);
}

/** A picture of a code with this text, or with these bytes. */
export const drawQrCode = (content: string | Uint8Array): Promise<Buffer> =>
  toBuffer(typeof content === 'string' ? content : [{ data: content, mode: 'byte' }], { scale: 6 });
