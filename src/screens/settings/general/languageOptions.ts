import { i18n } from '@/i18n/i18n';

export interface LanguageOption {
  text: string;
  /** The language's code. */
  value: string;
}

/** The languages that the wallet is meant to speak one day. */
export const getLanguageOptions = (): LanguageOption[] => [
  { text: 'English', value: 'en' },
  { text: 'Vietnamese', value: 'vi' },
  { text: 'Chinese', value: 'zh' },
  { text: 'Français', value: 'fr' },
  { text: 'Japanese', value: 'ja' },
  { text: 'Russian', value: 'ru' },
  { text: 'Türkce', value: 'tr' },
  { text: 'Polski', value: 'pl' },
  { text: 'ภาษาไทย', value: 'th' },
  { text: 'اردو', value: 'ur' },
];

/** Those that it speaks. */
export function listSpokenLanguages(): LanguageOption[] {
  const spoken: readonly string[] = i18n.getAvailableLanguages();
  return getLanguageOptions().filter(({ value }) => spoken.includes(value));
}

/** By code, not by name. */
export const searchLanguages = (options: LanguageOption[], searchText: string): LanguageOption[] =>
  options.filter(({ value }) => value.toLowerCase().includes(searchText.toLowerCase()));
