export type LanguageCode = 'en' | 'vi' | 'zh' | 'ja' | 'ru';

/** Minutes; -1 never locks, 0 locks always. */
export type AutoLockTime = -1 | 0 | 1 | 5 | 10 | 15 | 30 | 60;

export interface UiSettings {
  language: LanguageCode;
  isShowBalance: boolean;
  accountAllLogo: string;
  browserConfirmationType: string;
}

/** "mainnet" stands for the main network, any other text for the test network. */
export type NetworkMode = string;
