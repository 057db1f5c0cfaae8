import type { SoftKeyboardMode } from './types';

/** Reports the height of the soft keyboard; 0 when it hides. */
export function onKeyboardChange(listener: (height: number) => void): () => void {
  // The part of the page that the browser's own soft keyboard covers, where there is one.
  const viewport = window.visualViewport;
  let shown = 0;
  const measure = () => {
    const height = viewport ? Math.round(window.innerHeight - viewport.height * viewport.scale) : 0;
    if (height !== shown) listener((shown = height));
  };
  viewport?.addEventListener('resize', measure);
  return () => viewport?.removeEventListener('resize', measure);
}

export function dismissKeyboard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

export function setSoftKeyboardMode(_mode: SoftKeyboardMode): void {}
