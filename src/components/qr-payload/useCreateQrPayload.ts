import { bytesToHex } from '@noble/hashes/utils.js';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { drawPlainQrOutline } from '@/components/design-system-ui/qr-code/qrOutline';
import { createQrSymbol } from '@/components/design-system-ui/qr-code/qrSymbol';
import { createFrames } from '@/core/signing/codes/writePayload';

/** In ms. Each pass over the frames is a little slower than the one before, until the other camera keeps up. */
const FIRST_PAUSE = 100;
const PAUSE_GROWTH = 10;

/** One code, drawn with a point for each of its squares. */
export interface QrFrame {
  side: number;
  outline: string;
}

/** In ms, from one drawing to the next: pictures and touches come in between. */
const DRAWING_PAUSE = 20;

interface Drawing {
  /** Returns whether this drawing is still wanted. */
  content: string;
  frames: Uint8Array[];
  /** Of the first frames. */
  images: QrFrame[];
}

/**
 * Draws the next frame. A payload that no code can hold gets none: the first frame is the longest, so it shows whether
 * all fit.
 */
function drawNext(drawing: Drawing): Drawing {
  const frame = drawing.frames[drawing.images.length];
  const symbol = frame && createQrSymbol(frame, 'M');
  if (!symbol) return { ...drawing, frames: [] };
  return {
    ...drawing,
    images: [...drawing.images, { side: symbol.side, outline: drawPlainQrOutline(symbol) }],
  };
}

/** The first frame is there at once, the others follow one by one: all together they would keep the user waiting. */
function useDrawing(value: Uint8Array, skipEncoding: boolean): Drawing {
  const content = `${skipEncoding} ${bytesToHex(value)}`;
  const begin = () => drawNext({ content, frames: skipEncoding ? [value] : createFrames(value), images: [] });
  const [drawing, setDrawing] = useState(begin);
  let current = drawing;
  if (drawing.content !== content) {
    current = begin();
    setDrawing(current);
  }
  useEffect(() => {
    if (current.images.length >= current.frames.length) return undefined;
    const next = setTimeout(() => setDrawing(drawNext(current)), DRAWING_PAUSE);
    return () => clearTimeout(next);
  }, [current]);
  return current;
}

/** Runs through the frames, again and again. It waits for one that is not drawn yet. */
function useTurningIndex({ frames, images }: Drawing): number {
  const [shown, setShown] = useState({ frames, index: 0 });
  const pause = useRef(FIRST_PAUSE);
  const isDrawn = useEffectEvent((index: number) => index < images.length);
  useEffect(() => {
    if (frames.length < 2) return undefined;
    let index = 0;
    const turn = () => {
      const next = (index + 1) % frames.length;
      if (isDrawn(next)) {
        index = next;
        if (index === 0) pause.current += PAUSE_GROWTH;
        setShown({ frames, index });
      }
      timer = setTimeout(turn, pause.current);
    };
    let timer = setTimeout(turn, pause.current);
    return () => clearTimeout(timer);
  }, [frames]);
  return shown.frames === frames ? shown.index : 0;
}

/** The codes of a byte string as far as they are drawn, and which of them to show now. */
export function useCreateQrPayload(value: Uint8Array, skipEncoding = false): { images: QrFrame[]; index: number } {
  const drawing = useDrawing(value, skipEncoding);
  return { images: drawing.images, index: useTurningIndex(drawing) };
}
