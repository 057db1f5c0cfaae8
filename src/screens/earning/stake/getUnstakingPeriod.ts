/*
 * Words a number of hours as days, or as hours below 24, unrounded.
 */
import { i18n } from '@/i18n/i18n';

/** "7 days". */
export function getUnstakingPeriod(hours: number | undefined): string {
  if (!hours) return '';
  const days = hours / 24;
  return days < 1 ? `${hours} ${i18n.common.hours}` : `${days} ${i18n.common.days}`;
}
