import { deferredPicture } from './deferredPicture';
import { packagedLogos } from './packagedLogos';

/** Logos of signers, buy and swap providers and currencies, the default logo, and the language flags. */
export const ImageLogosMap = {
  ...packagedLogos,
  en: deferredPicture(async () => (await import('./pictures/FlagEnglish')).FlagEnglish, 24),
  vi: deferredPicture(async () => (await import('./pictures/FlagVietnamese')).FlagVietnamese, 24),
  chi: deferredPicture(async () => (await import('./pictures/FlagChinese')).FlagChinese, 24),
  fr: deferredPicture(async () => (await import('./pictures/FlagFrench')).FlagFrench, 24),
  ja: deferredPicture(async () => (await import('./pictures/FlagJapanese')).FlagJapanese, 24),
  ru: deferredPicture(async () => (await import('./pictures/FlagRussian')).FlagRussian, 24),
} as const;
