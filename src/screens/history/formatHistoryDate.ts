import { customFormatDate } from '@/base/dates/customFormatDate';

/** A day's heading in the list, or the moment in an entry's details. Empty without a time. */
export function formatHistoryDate(time: number | undefined, language: string, use: 'list' | 'detail'): string {
  if (!time) return '';
  const format = (day: string, table: string) =>
    customFormatDate(time, use === 'list' ? day : `#hhhh#:#mm# - ${day}`, table);
  switch (language) {
    case 'vi':
    case 'ru':
      return format('#DD#/#MM#/#YYYY#', language);
    case 'zh':
    case 'ja': {
      const isThisYear = new Date(time).getFullYear() === new Date().getFullYear();
      return format(isThisYear ? '#sMs# #sDs#' : '#sYYYYs# #sMs# #sDs#', language);
    }
    default:
      return format('#MMM# #DD#, #YYYY#', 'en');
  }
}
