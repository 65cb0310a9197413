/*
 * Answers questions about language, number format and text direction from the browser's settings.
 * The language list feeds the number format, and both are kept after their first use. The
 * direction lives in the root element's `dir`, so changing it needs no reload.
 */
import { lazy } from '@/utils/singleton';
import type { NumberFormat, PhoneLocale } from './phoneLocale';

/** Read once, as on phones. */
const languages = lazy(
  () => (typeof navigator === 'undefined' ? undefined : navigator.languages) ?? ['en-US'],
);

const WRITTEN_RIGHT_TO_LEFT = /^(ar|dv|fa|he|ku|ps|sd|ug|ur|yi)$/;

export function getPhoneLocales(): PhoneLocale[] {
  return languages().map(languageTag => {
    const { language, script, region } = new Intl.Locale(languageTag);
    return {
      languageTag,
      languageCode: language,
      scriptCode: script,
      countryCode: region,
      isRTL: WRITTEN_RIGHT_TO_LEFT.test(language),
    };
  });
}

export const getNumberFormat = lazy((): NumberFormat => {
  // Uses a million, because some languages don't group four digits.
  const parts = new Intl.NumberFormat(languages()[0], { numberingSystem: 'latn' }).formatToParts(1234567.8);
  // German gives "1.234.567,8": the first group part is "." and the decimal part ",". A missing
  // part falls back to the English sign.
  const find = (type: string) => parts.find(part => part.type === type)?.value;
  return { decimalSeparator: find('decimal') ?? '.', groupingSeparator: find('group') ?? ',' };
});

export const isLaidOutRightToLeft = () =>
  typeof document !== 'undefined' && document.documentElement.dir === 'rtl';

export function setLayoutDirection(isRTL: boolean): void {
  if (typeof document !== 'undefined') document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
}
