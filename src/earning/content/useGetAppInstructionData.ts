import { kvStore } from '@/core/kvStore';
import type { LanguageCode } from '@/core/messages/records/settings';
import { fetchInstructions } from './fetchInstructions';

const APP_INSTRUCTIONS_KEY = 'app-instruction-data';

/** Fetches the explanations behind the buttons of remote content. After a failure those of the last time stay. */
export const useGetAppInstructionData = (language: LanguageCode) => ({
  getAppInstructionData: (): void => {
    fetchInstructions('preview', language)
      .then((sets) => kvStore.set(APP_INSTRUCTIONS_KEY, JSON.stringify(sets)))
      .catch(() => undefined);
  },
});
