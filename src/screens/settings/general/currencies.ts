import {
  CurrencyDollarSimpleIcon,
  CurrencyEurIcon,
  CurrencyGbpIcon,
  CurrencyJpyIcon,
  CurrencyRubIcon,
  type Icon as PhosphorIcon,
} from 'phosphor-react-native';
import type { CurrencyCode } from '@/core/messages/records/prices';

/** The currencies in which prices are shown. */
export const CurrencyType = {
  USD: 'USD',
  BRL: 'BRL',
  CNY: 'CNY',
  EUR: 'EUR',
  GBP: 'GBP',
  JPY: 'JPY',
  HKD: 'HKD',
  VND: 'VND',
  RUB: 'RUB',
} as const satisfies Record<CurrencyCode, CurrencyCode>;

/** The currencies that have a glyph; the others have a picture under their code. */
const glyphs = new Map<string, PhosphorIcon>([
  [CurrencyType.USD, CurrencyDollarSimpleIcon],
  [CurrencyType.EUR, CurrencyEurIcon],
  [CurrencyType.GBP, CurrencyGbpIcon],
  [CurrencyType.JPY, CurrencyJpyIcon],
  [CurrencyType.RUB, CurrencyRubIcon],
]);

export function getCurrencySymbol(code: string): { icon: PhosphorIcon | string } {
  if (!Object.hasOwn(CurrencyType, code)) throw new Error(`Unknown currency type: ${code}`);
  return { icon: glyphs.get(code) ?? code };
}
