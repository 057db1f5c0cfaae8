/**
 * Fills a date pattern with numbers, names and suffixes. `customFormatDate` picks a table of texts
 * by language and then runs the pattern through a list of tokens, each paired with a function that
 * writes its value. Every step works on the text that the step before has left, and the writer of
 * a token that isn't in the text is not called. Names that a table lacks come out as empty text.
 */
interface DateTable {
  months: readonly string[];
  days: readonly string[];
  /** The suffixes follow the numbers directly. */
  yearSuffix: string;
  monthSuffix: string;
  daySuffix: string;
}

const empty: DateTable = { months: [], days: [], yearSuffix: '', monthSuffix: '', daySuffix: '' };
const eastAsian: DateTable = { ...empty, yearSuffix: '年', monthSuffix: '月', daySuffix: '日' };
const english: DateTable = {
  ...empty,
  months: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
  days: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
};

/**
 * These languages get neither names nor suffixes, so `#DDD#` leaves nothing. A language that is
 * not handled here or in `getDateTable` falls back to English.
 */
const withoutNames = new Set(['vi', 'ru', 'th', 'ur', 'tr', 'pl', 'fr']);

function getDateTable(language: string): DateTable {
  if (language === 'zh' || language === 'ja') return eastAsian;
  return withoutNames.has(language) ? empty : english;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function getOrdinalSuffix(day: number): string {
  if (day >= 10 && day <= 20) return 'th';
  return ['th', 'st', 'nd', 'rd'][day % 10] ?? 'th';
}

const getHalf = (date: Date) => (date.getHours() < 12 ? 'am' : 'pm');
/**
 * Midnight and noon both leave 0, which becomes 12; hour 13 becomes 1.
 */
const getClockHour = (date: Date) => date.getHours() % 12 || 12;

type Writer = (date: Date, table: DateTable) => string | number | undefined;

/**
 * The hash signs on both sides keep `#M#` from matching inside `#MM#`. Months count from 0, so 1
 * is added before the suffix is joined: March in Japanese gives 2 + 1 = 3, then "3月".
 */
const tokens: readonly (readonly [string, Writer])[] = [
  ['#sYYYYs#', (date, { yearSuffix }) => date.getFullYear() + yearSuffix],
  ['#YYYY#', (date) => date.getFullYear()],
  ['#YY#', (date) => String(date.getFullYear()).slice(-2)],
  ['#MMMM#', (date, { months }) => months[date.getMonth()]],
  ['#MMM#', (date, { months }) => months[date.getMonth()]?.slice(0, 3)],
  ['#MM#', (date) => twoDigits(date.getMonth() + 1)],
  ['#M#', (date) => date.getMonth() + 1],
  ['#sMs#', (date, { monthSuffix }) => date.getMonth() + 1 + monthSuffix],
  ['#DDDD#', (date, { days }) => days[date.getDay()]],
  ['#DDD#', (date, { days }) => days[date.getDay()]?.slice(0, 3)],
  ['#DD#', (date) => twoDigits(date.getDate())],
  ['#D#', (date) => date.getDate()],
  ['#sDs#', (date, { daySuffix }) => date.getDate() + daySuffix],
  ['#th#', (date) => getOrdinalSuffix(date.getDate())],
  ['#hhhh#', (date) => twoDigits(date.getHours())],
  ['#hhh#', (date) => date.getHours()],
  ['#hh#', (date) => twoDigits(getClockHour(date))],
  ['#h#', getClockHour],
  ['#mm#', (date) => twoDigits(date.getMinutes())],
  ['#m#', (date) => date.getMinutes()],
  ['#ss#', (date) => twoDigits(date.getSeconds())],
  ['#s#', (date) => date.getSeconds()],
  ['#ampm#', getHalf],
  ['#AMPM#', (date) => getHalf(date).toUpperCase()],
];

/**
 * The pattern with its tokens filled in, in local time: "#DD#/#MM#/#YYYY#". Each token counts once; names of months and
 * days exist in English only. An invalid time gives an empty text.
 */
export function customFormatDate(time: number | Date, pattern: string, language = 'en'): string {
  const date = new Date(time);
  // An invalid date would otherwise write NaN into the text.
  if (Number.isNaN(date.getTime())) return '';
  const table = getDateTable(language);
  return tokens.reduce(
    (text, [token, write]) => (text.includes(token) ? text.replace(token, String(write(date, table) ?? '')) : text),
    pattern,
  );
}
