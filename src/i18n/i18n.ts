import { ownValue } from '@/base/ownValue';
import type { StringTable } from './StringTable';
import { en } from './texts/en';
import { ja } from './texts/ja';
import { ru } from './texts/ru';
import { vi } from './texts/vi';
import { zh } from './texts/zh';

export const EN_US = 'en';
export const VI_VN = 'vi';
export const ZH_CN = 'zh';
export const JA_JP = 'ja';
export const RU_RU = 'ru';

// As functions: a table is made only when its language is used.
const tables = { [EN_US]: () => en, [VI_VN]: () => vi, [ZH_CN]: () => zh, [JA_JP]: () => ja, [RU_RU]: () => ru };

interface Localization {
  /** Every text read from now on comes in this language; a code without a table gives English. */
  setLanguage: (code: string) => void;
  getAvailableLanguages: () => (keyof typeof tables)[];
  /** Fills "{0}", "{1}" … with the value at that position. */
  formatString: (text: string, ...values: (string | number)[]) => string;
}

/**
 * The texts of the current language, by group and key: `i18n.buttonTitles.apply`.
 * Read them while drawing: a text kept in a module constant stays in the language of that moment.
 */
export const i18n: StringTable & Localization = {
  ...en,
  setLanguage: (code) => {
    Object.assign(i18n, (ownValue<() => StringTable>(tables, code) ?? tables.en)());
  },
  getAvailableLanguages: () => Object.keys(tables) as (keyof typeof tables)[],
  formatString: (text, ...values) =>
    text.replace(/\{(\d+)\}/g, (placeholder, position) => String(values[Number(position)] ?? placeholder)),
};
