import { useCallback } from 'react';
import { useAppSelector } from '@/core/store/store';
import { refreshTerms } from './refreshTerms';

export function useGetTermAndCondition() {
  const language = useAppSelector(({ settings }) => settings.language);
  // Callers run it again when it changes: it must change with the language alone.
  const getTermAndCondition = useCallback(() => void refreshTerms(language), [language]);
  return { getTermAndCondition };
}
