import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';

/** The blocks between which a transaction can be included. */
export interface Lifetime {
  from: number;
  to: number;
}

/** Two bytes, the lower one first: the power of two of the period, less one, in four bits, then the phase. */
function readEra(era: string, block: number): Lifetime | null {
  const low = Number.parseInt(era.slice(2, 4), 16);
  const high = Number.parseInt(era.slice(4, 6), 16);
  // One zero byte is the era without an end.
  if (!low || Number.isNaN(high)) return null;
  const encoded = low + high * 256;
  const period = 2 ** ((encoded % 16) + 1);
  const phase = Math.floor(encoded / 16) * Math.max(period / 4096, 1);
  const from = Math.floor((Math.max(block, phase) - phase) / period) * period + phase;
  return { from, to: from + period };
}

/** A hex number's decimal text; anything else stays as it is. */
const readNumber = (hex: string): string => (/^0x[\da-f]+$/i.test(hex) ? BigInt(hex).toString() : hex);

/** What the user sees of a Substrate transaction. No chain library is needed for it: one would block the app. */
export function readSignerPayload({ era, blockNumber, nonce, tip, specVersion }: SignerPayloadJSON) {
  return {
    /** Null: without an end. */
    lifetime: readEra(era, Number(blockNumber)),
    nonce: readNumber(nonce),
    tip: readNumber(tip),
    specVersion: readNumber(specVersion),
  };
}
