import { isRecord } from '@/base/isRecord';

// An index may answer anything, so its texts get in only through these functions.

export type IndexRow = Record<string, unknown>;

export function readRows(answer: unknown): IndexRow[] {
  if (!Array.isArray(answer)) throw new Error('This is not an answer of an index');
  return answer.filter(isRecord);
}

/** An integer text or number; null for anything else. */
export function readAmountField(value: unknown): bigint | null {
  const text = typeof value === 'number' ? String(value) : value;
  return typeof text === 'string' && /^\d{1,78}$/.test(text) ? BigInt(text) : null;
}

export const readCount = (value: unknown): number => Number(readAmountField(value) ?? 0n);

/** The text when it has the form; "" otherwise. */
export const readTextField = (value: unknown, form: RegExp): string =>
  typeof value === 'string' && form.test(value) ? value : '';

export const HASH = /^0x[\da-f]{64}$/i;
