import { deviceFacts } from '@/platform/device';
import { getPhoneLocales } from '@/platform/locale';
import type { PhoneLocale } from './phoneLocale';

/** Hant or Hans. If the phone doesn't say which script, the country decides. */
export function chineseScriptOf({ scriptCode, countryCode }: PhoneLocale): string {
  return scriptCode ?? (/^(TW|HK|MO)$/.test(countryCode ?? '') ? 'Hant' : 'Hans');
}

/** The language for texts from services: the phone's language, even if the app isn't translated into it. */
export function getLanguageCode(): string {
  const [locale] = getPhoneLocales();
  const languageCode = locale?.languageCode ?? 'en';
  console.log(
    `getLanguageCode >>> languageCode=${languageCode} scriptCode=${locale?.scriptCode} platform=${deviceFacts.platform}`,
  );
  return locale && languageCode === 'zh' ? `zh-${chineseScriptOf(locale)}` : languageCode;
}
