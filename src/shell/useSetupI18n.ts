import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { LanguageCode } from '@/core/messages/records/settings';
import { saveLanguage } from '@/core/messages/requests';
import { updateLanguage } from '@/core/store/slices/mobileSettings';
import type { RootState } from '@/core/store/store';
import { EN_US, i18n } from '@/i18n/i18n';

/**
 * Keeps the texts in the language of the engine's settings.
 * Earlier builds kept the language in the app: such a one moves to the engine first.
 */
export function useSetupI18n() {
  const dispatch = useDispatch();
  const keptLanguage = useSelector((state: RootState) => state.mobileSettings.language);
  const language = useSelector((state: RootState) => state.settings.language);
  const [isI18nReady, setIsI18nReady] = useState(false);

  useEffect(() => {
    if (keptLanguage && keptLanguage !== EN_US) {
      i18n.setLanguage(keptLanguage);
      const finish = () => {
        dispatch(updateLanguage(EN_US));
        setIsI18nReady(true);
      };
      saveLanguage(keptLanguage as LanguageCode).then(finish, finish);
    } else if (language) {
      i18n.setLanguage(language);
      // oxlint-disable-next-line react/set-state-in-effect -- screens may draw only after the texts have changed
      setIsI18nReady(true);
    }
  }, [dispatch, keptLanguage, language]);

  return { language, isI18nReady };
}
