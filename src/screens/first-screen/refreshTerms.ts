import { fetchPublished } from '@/base/fetchPublished';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { getStaticContentByDevMode } from '@/core/devMode';
import { kvStore } from '@/core/kvStore';
import type { LanguageCode } from '@/core/messages/records/settings';

/** The text that is shown. */
export const TERMS_KEY = 'generalTermContent';

const variant = getStaticContentByDevMode();
let newest = 0;

async function fetchTerms(language: LanguageCode): Promise<string | undefined> {
  try {
    const address = `${STATIC_DATA_DOMAIN}/markdown-contents/term_and_condition/${variant}-${language}.json`;
    const { content } = (await fetchPublished(address)) as { content?: unknown };
    return typeof content === 'string' && content ? content : undefined;
  } catch {
    return undefined;
  }
}

/** Stores the newest terms in a language: the service's, else those it sent before, else the built-in ones. */
export async function refreshTerms(language: LanguageCode): Promise<void> {
  const turn = ++newest;
  const languageKey = `generalTerm${language}Content`;
  const fetched = await fetchTerms(language);
  if (fetched) kvStore.set(languageKey, fetched);
  const text = kvStore.getString(languageKey) || (await import('./TermAndCondition')).TermAndCondition[language];
  // The user may have chosen another language meanwhile.
  if (turn === newest) kvStore.set(TERMS_KEY, text);
}
