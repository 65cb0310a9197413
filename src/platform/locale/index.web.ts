import type { NumberFormat, PhoneLocale } from './phoneLocale';

const languages = () => (typeof navigator === 'undefined' ? undefined : navigator.languages) ?? ['en-US'];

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

let known: { language: string | undefined; format: NumberFormat } | undefined;

/** Cached, because it is called for every number on screen, and creating a formatter is slow. */
export function getNumberFormat(): NumberFormat {
  const [language] = languages();
  if (!known || known.language !== language) known = { language, format: readNumberFormat(language) };
  return known.format;
}

function readNumberFormat(language: string | undefined): NumberFormat {
  // Uses a million, because some languages don't group four digits.
  const parts = new Intl.NumberFormat(language, { numberingSystem: 'latn' }).formatToParts(1234567.8);
  const find = (type: string) => parts.find(part => part.type === type)?.value;
  return { decimalSeparator: find('decimal') ?? '.', groupingSeparator: find('group') ?? ',' };
}

export const isLaidOutRightToLeft = () =>
  typeof document !== 'undefined' && document.documentElement.dir === 'rtl';

export function setLayoutDirection(isRTL: boolean): void {
  if (typeof document !== 'undefined') document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
}
