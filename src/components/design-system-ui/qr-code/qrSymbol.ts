import { create } from 'qrcode';

export type QrErrorLevel = 'L' | 'M' | 'Q' | 'H';

/** The dark and light squares of a QR symbol. */
export interface QrSymbol {
  /** Squares per side, always odd. */
  side: number;
  isDark: (x: number, y: number) => boolean;
}

/** Of a text or of bytes. Undefined for an empty content, and for one that no symbol can hold at this error level. */
export function createQrSymbol(content: string | Uint8Array, errorLevel: QrErrorLevel): QrSymbol | undefined {
  if (content.length === 0) return undefined;
  try {
    const segments = typeof content === 'string' ? content : [{ data: content, mode: 'byte' as const }];
    const { modules } = create(segments, { errorCorrectionLevel: errorLevel });
    return { side: modules.size, isDark: (x, y) => modules.get(y, x) === 1 };
  } catch {
    return undefined;
  }
}

/** Squares from the symbol's corner, and counts of squares. */
export interface LogoArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The part of the symbol that may stay empty and still be restored by a reader. */
const restorableShare: Record<QrErrorLevel, number> = { L: 0.03, M: 0.06, Q: 0.1, H: 0.14 };

// The symbol's side is odd, so only an odd count can be centred.
const floorToOdd = (count: number) => Math.max(1, 2 * Math.floor((count + 1) / 2) - 1);

/** A centred area with the picture's own size, made smaller where the symbol could not be read around it. */
export function fitLogoArea(
  side: number,
  errorLevel: QrErrorLevel,
  picture: { width: number; height: number },
): LogoArea {
  const largest = restorableShare[errorLevel] * side * side;
  const scale = Math.min(1, Math.sqrt(largest / (picture.width * picture.height)));
  const width = floorToOdd(picture.width * scale);
  const height = floorToOdd(picture.height * scale);
  return { x: (side - width) / 2, y: (side - height) / 2, width, height };
}
