import { deviceFacts } from '@/platform/device';
import { getPhoneLocales } from '@/platform/locale';
import type { PhoneLocale } from './phoneLocale';

/** Hant or Hans. A phone that does not say the script says the country. */
export function chineseScriptOf({ scriptCode, countryCode }: PhoneLocale): string {
  return scriptCode ?? (/^(TW|HK|MO)$/.test(countryCode ?? '') ? 'Hant' : 'Hans');
}

/** The language in which services are asked for their texts: the phone's, also where the screens lack it. */
export function getLanguageCode(): string {
  const [locale] = getPhoneLocales();
  const languageCode = locale?.languageCode ?? 'en';
  console.log(
    `getLanguageCode >>> languageCode=${languageCode} scriptCode=${locale?.scriptCode} platform=${deviceFacts.platform}`,
  );
  return locale && languageCode === 'zh' ? `zh-${chineseScriptOf(locale)}` : languageCode;
}
