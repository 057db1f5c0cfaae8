import { isRecord } from '@/base/isRecord';

/** The object that a stored text holds; an empty one when the text is missing, damaged or something else. */
export function parseObject(text: string | null | undefined): object {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}
