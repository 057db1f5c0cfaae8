import { bytesToHex } from '@noble/hashes/utils.js';
import { useEffect, useRef, useState } from 'react';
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

function drawFrames(value: Uint8Array, skipEncoding: boolean): QrFrame[] {
  const symbols = (skipEncoding ? [value] : createFrames(value)).map((frame) => createQrSymbol(frame, 'M'));
  // A part of the codes would be read for ever.
  if (!symbols.every((symbol) => symbol !== undefined)) return [];
  return symbols.map((symbol) => ({ side: symbol.side, outline: drawPlainQrOutline(symbol) }));
}

/** Runs through the frames, again and again. */
function useTurningIndex(frames: QrFrame[]): number {
  const [shown, setShown] = useState({ frames, index: 0 });
  const pause = useRef(FIRST_PAUSE);
  useEffect(() => {
    if (frames.length < 2) return undefined;
    let index = 0;
    const turn = () => {
      index = (index + 1) % frames.length;
      if (index === 0) pause.current += PAUSE_GROWTH;
      setShown({ frames, index });
      timer = setTimeout(turn, pause.current);
    };
    let timer = setTimeout(turn, pause.current);
    return () => clearTimeout(timer);
  }, [frames]);
  return shown.frames === frames ? shown.index : 0;
}

/** The codes of a byte string, and which of them to show now. All are drawn at once, and only when the bytes change. */
export function useCreateQrPayload(value: Uint8Array, skipEncoding = false): { images: QrFrame[]; index: number } {
  const content = `${skipEncoding} ${bytesToHex(value)}`;
  const [drawn, setDrawn] = useState(() => ({ content, images: drawFrames(value, skipEncoding) }));
  let current = drawn;
  if (drawn.content !== content) {
    current = { content, images: drawFrames(value, skipEncoding) };
    setDrawn(current);
  }
  return { images: current.images, index: useTurningIndex(current.images) };
}
