import type { AutoLockTime, LanguageCode, UiSettings } from '@/core/messages/records/settings';
import { derive } from '../state/observable';
import type { Records } from '../storage/records';
import { createStoredState } from '../storage/storedState';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';

interface Settings extends UiSettings {
  autoLockTime: AutoLockTime;
}

/** The start values are the app's own. */
const firstSettings: Settings = {
  language: 'en',
  isShowBalance: false,
  accountAllLogo: '',
  browserConfirmationType: 'extension',
  autoLockTime: 15,
};

const languages: readonly string[] = ['en', 'vi', 'zh', 'ja', 'ru'] satisfies LanguageCode[];
const autoLockTimes: readonly number[] = [-1, 0, 1, 5, 10, 15, 30, 60] satisfies AutoLockTime[];
const isAutoLockTime = (value: number): value is AutoLockTime => autoLockTimes.includes(value);

export function createSettings(records: Records) {
  const settings = createStoredState<Settings>(records, 'settings', (stored) => ({
    ...firstSettings,
    ...(stored as Partial<Settings> | undefined),
  }));

  function change(changes: Partial<Settings>): true {
    settings.set({ ...settings.get(), ...changes });
    return true;
  }

  const handlers = {
    // The app would take an absent field for an empty one, and "isShowZeroBalance" is its own choice: exactly these four.
    'pri(settings.subscribe)': feed(
      derive(settings, ({ language, isShowBalance, accountAllLogo, browserConfirmationType }): UiSettings => ({
        language,
        isShowBalance,
        accountAllLogo,
        browserConfirmationType,
      })),
    ),
    'pri(settings.changeBalancesVisibility)': () => change({ isShowBalance: !settings.get().isShowBalance }),
    'pri(settings.saveLanguage)': ({ language }) => {
      if (!languages.includes(language)) throw new Error('The wallet does not support this language');
      return change({ language });
    },
    'pri(settings.saveAutoLockTime)': ({ autoLockTime }) => {
      if (!isAutoLockTime(autoLockTime)) throw new Error('This is not one of the lock times');
      return change({ autoLockTime });
    },
  } satisfies Partial<AreaHandlers>;

  return { settings, handlers };
}
