import { arabicCharacterToNumberString } from '@/utils/amounts';
import { i18n } from './i18n';

/** English puts the day before the month. */
const LOCALES: Readonly<Record<string, string>> = { en: 'en-GB' };

const DAY = { day: 'numeric', month: 'long' } as const;
const SHORT_DAY = { day: 'numeric', month: 'short' } as const;
const SHORT_DATE = { ...SHORT_DAY, year: 'numeric' } as const;

const FORMS = {
  day: DAY,
  dayOfYear: { ...DAY, year: 'numeric' },
  shortDay: SHORT_DAY,
  shortDate: SHORT_DATE,
  dateTime: { ...SHORT_DATE, hour: '2-digit', minute: '2-digit', hourCycle: 'h23' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

/** Creating a formatter is hundreds of times slower than using it, and lists have a date in each row. */
const formatters = new Map<string, Intl.DateTimeFormat>();

function format(form: keyof typeof FORMS, date: Date | number): string {
  if (Number.isNaN(Number(date))) return '–';
  // A formatter keeps its time zone, but the user may travel.
  const key = `${form} ${i18n.locale} ${new Date().getTimezoneOffset()}`;
  const formatter =
    formatters.get(key) ?? new Intl.DateTimeFormat(LOCALES[i18n.locale] ?? i18n.locale, FORMS[form]);
  formatters.set(key, formatter);
  // The same digits as in all other texts. iOS can't be asked for them.
  return arabicCharacterToNumberString(formatter.format(date));
}

/** "18 December", optionally with the year. */
export const toDateText = (date: Date, hasYear: boolean): string =>
  format(hasYear ? 'dayOfYear' : 'day', date);

/** "18 Dec 2025" */
export const toShortDateText = (date: Date): string => format('shortDate', date);

/** "18 Dec", with the year if it isn't the current one */
export const toShortDayText = (date: Date): string =>
  format(date.getFullYear() === new Date().getFullYear() ? 'shortDay' : 'shortDate', date);

/** "18 Dec 2025, 09:26": always with 24 hours. */
export const toDateTimeText = (date: Date | number): string => format('dateTime', date);
