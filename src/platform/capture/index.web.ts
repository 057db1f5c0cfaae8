import type { CaptureTarget } from './types';

async function draw(element: HTMLElement): Promise<HTMLCanvasElement> {
  // Large, and seldom needed.
  const { default: drawElement } = await import('html2canvas-pro');
  // Pages in frames can't be drawn, and would be loaded once more.
  return drawElement(element, { logging: false, useCORS: true, ignoreElements: ({ tagName }) => tagName === 'IFRAME' });
}

/** The drawn view as PNG, in Base64. */
export async function captureView({ current }: CaptureTarget): Promise<string> {
  if (!(current instanceof HTMLElement)) throw new Error('There is no view to capture');
  const picture = await draw(current);
  return picture.toDataURL('image/png').replace(/^data:.*?,/, '');
}

/** The whole screen as a JPEG file; returns its address. */
export async function captureScreen(): Promise<string> {
  const picture = await draw(document.body);
  const file = await new Promise<Blob | null>((resolve) => picture.toBlob(resolve, 'image/jpeg'));
  if (!file) throw new Error('The screen cannot be captured');
  return URL.createObjectURL(file);
}
