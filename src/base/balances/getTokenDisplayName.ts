/*
 * Picks the name shown for a token: a non-empty alternative, else the table entry, else the
 * symbol.
 */
import { ownValue } from '@/base/ownValue';

export const tokenDisplayNameMap: Readonly<Record<string, string>> = { ausd: 'aUSD' };

export const getTokenDisplayName = (symbol: string, symbolAlt?: string): string =>
  symbolAlt || ownValue(tokenDisplayNameMap, symbol.toLowerCase()) || symbol;
