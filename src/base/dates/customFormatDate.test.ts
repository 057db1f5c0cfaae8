/*
 * Checks the formatter against fixed patterns in several languages, including missing names,
 * repeated tokens, the twelve-hour clock and an invalid time. The dates are built from local
 * parts, so the results don't depend on the time zone.
 */
import { customFormatDate } from './customFormatDate';

test.each([
  [[2024, 2, 5, 14, 7, 9], '#hhhh#:#mm#:#ss# - #MMM# #DD#, #YYYY#', 'en', '14:07:09 - Mar 05, 2024'],
  [[2024, 2, 5], '#DDDD#, #MMMM# #D##th# #YY#', 'de', 'Tuesday, March 5th 24'],
  [[2024, 2, 5], '#sYYYYs# #sMs# #sDs#', 'zh', '2024年 3月 5日'],
  [[2024, 2, 5], '#MMM# #DD#', 'ja', ' 05'],
  [[2024, 2, 5], '#DDD#|#M#', 'vi', '|3'],
  [[2024, 2, 5], '#YYYY# #YYYY#', 'en', '2024 #YYYY#'],
  [[2024, 2, 5, 0, 30], '#h#:#mm# #ampm# #hhh#', 'en', '12:30 am 0'],
  [[2024, 2, 5, 12, 5], '#hh#:#m# #AMPM#', 'en', '12:5 PM'],
  [[2024, 2, 5, 13, 5], '#hh#:#mm# #ampm#', 'en', '01:05 pm'],
  [[Number.NaN, 1], '#YYYY#', 'en', ''],
])('%j as "%s" in "%s"', ([year = 0, month = 0, ...rest], pattern, language, text) => {
  // Months count from 0, so the 2 in the table means March.
  expect(customFormatDate(new Date(year, month, ...rest), pattern, language)).toBe(text);
});

test('days have their English ending', () => {
  // Covers both sides of the exception: 11 to 13 take "th", 21 to 23 don't.
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 31];
  const texts = days.map((day) => customFormatDate(new Date(2024, 0, day), '#D##th#'));
  expect(texts.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 31st');
});
