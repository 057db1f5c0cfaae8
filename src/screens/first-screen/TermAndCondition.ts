import { terms as en } from '@/chain-registry/static-data/terms';
import type { LanguageCode } from '@/core/messages/records/settings';
import { ja } from './terms/ja';
import { ru } from './terms/ru';
import { vi } from './terms/vi';
import { zh } from './terms/zh';

/** The built-in terms of use, for a first start without a network. */
export const TermAndCondition: Readonly<Record<LanguageCode, string>> = { en: `\n${en}`, vi, zh, ja, ru };
