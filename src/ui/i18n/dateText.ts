import { i18n } from './i18n';

/** English has the day before the month, and Arabic the digits of all other texts. */
const LOCALES: Readonly<Record<string, string>> = { en: 'en-GB', ar: 'ar-u-nu-latn' };

const dateLocale = () => LOCALES[i18n.locale] ?? i18n.locale;

/** "18 December", with its year if asked for. */
export const toDateText = (date: Date, hasYear: boolean): string =>
  date.toLocaleDateString(dateLocale(), {
    day: 'numeric',
    month: 'long',
    year: hasYear ? 'numeric' : undefined,
  });

/** "18 Dec 2025" */
export const toShortDateText = (date: Date): string =>
  date.toLocaleDateString(dateLocale(), { day: 'numeric', month: 'short', year: 'numeric' });

/** "18 Dec 2025, 09:26": the hours of all lists, in every language. */
export const toDateTimeText = (date: Date | number): string =>
  new Date(date).toLocaleString(dateLocale(), {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  });
