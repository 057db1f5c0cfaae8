import { concatBytes } from '@noble/hashes/utils.js';
import type { ScannedFrame } from './readCode';

/** The parts of a payload that have been read so far, each in its place. */
export type FrameSlots = readonly (Uint8Array | undefined)[];

const isSame = (one: Uint8Array, other: Uint8Array) =>
  one.length === other.length && one.every((byte, index) => byte === other[index]);

/** Puts a frame into its place. One that doesn't fit those before it belongs to another payload, which begins with it. */
export function putFrame(slots: FrameSlots, { frameCount, currentFrame, partData }: ScannedFrame): FrameSlots {
  const known = slots[currentFrame];
  if (known && slots.length === frameCount && isSame(known, partData)) return slots;
  const isOther = slots.length !== frameCount || known !== undefined;
  const next = isOther ? Array<Uint8Array | undefined>(frameCount).fill(undefined) : slots;
  return next.with(currentFrame, partData);
}

export const countFrames = (slots: FrameSlots): number => slots.filter((part) => part !== undefined).length;

/** The whole payload, once all frames are there. */
export function joinFrames(slots: FrameSlots): Uint8Array | null {
  const parts = slots.filter((part) => part !== undefined);
  return parts.length === slots.length ? concatBytes(...parts) : null;
}
