import type { CaptureTarget } from './types';

async function draw(element: HTMLElement): Promise<HTMLCanvasElement> {
  // Large, and seldom needed.
  const { default: drawElement } = await import('html2canvas-pro');
  return drawElement(element, { logging: false, useCORS: true });
}

/** The drawn view as PNG, in Base64. */
export async function captureView({ current }: CaptureTarget): Promise<string> {
  if (!(current instanceof HTMLElement)) throw new Error('There is no view to capture');
  const picture = await draw(current);
  return picture.toDataURL('image/png').replace(/^data:.*?,/, '');
}

/** The whole screen as a JPEG file; gives its address. */
export async function captureScreen(): Promise<string> {
  const picture = await draw(document.body);
  return picture.toDataURL('image/jpeg');
}
