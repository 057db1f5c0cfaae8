import { fetchPublished } from '@/base/fetchPublished';
import { isRecord } from '@/base/isRecord';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import type { LanguageCode } from '@/core/messages/records/settings';

/** The published explanations in a language. An error page may be JSON as well, so the answer must be a list. */
export async function fetchInstructions(
  variant: 'preview' | 'list',
  language: LanguageCode,
): Promise<Record<string, unknown>[]> {
  const sets = await fetchPublished(`${STATIC_DATA_DOMAIN}/instructions/${variant}-${language}.json`);
  if (!Array.isArray(sets)) throw new Error(`There are no instructions in "${language}"`);
  return sets.filter(isRecord);
}
