/*
 * Writes a period given in hours as days and hours.
 */
import { i18n } from '@/i18n/i18n';

/** "1 days 12 hours". */
export function getUnstakingTime(period: number | undefined): string {
  if (period === undefined) return 'unknown time';
  const days = Math.floor(period / 24);
  const hours = period - days * 24;
  const hoursText = `${hours} ${i18n.common.hours}`;
  // Less than a day names no days, so 0 gives "0 hours".
  if (days === 0) return hoursText;
  return hours === 0 ? `${days} days` : `${days} days ${hoursText}`;
}
