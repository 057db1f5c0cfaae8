import { transformUniversalToNative } from '@/core/links/deeplinks';

const MARK = 'isNoAccount=true';

/** The last earning link that came while there was no account. */
export const firstScreenDeepLink: { current?: string } = {};

export const setFirstScreenDeepLink = (link: string): void => {
  firstScreenDeepLink.current = link;
};

/** An earning link with the mark that there is no account yet. Others, and marked ones, need none. */
const markEarningLink = (link: string): string | undefined =>
  link.includes('/transaction-action/earning') && !link.includes(MARK) ? `${link}&${MARK}` : undefined;

/** Returns the link to open in place of the one that came in, if there is one; the app itself answers it. */
export function replaceEarningLink(link: string): string | undefined {
  const marked = markEarningLink(link);
  if (!marked) return undefined;
  setFirstScreenDeepLink(marked);
  return transformUniversalToNative(marked);
}
