import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';
import { getMmkv } from '@/platform/keyValueStore';
import { restartApp } from '@/platform/restart';
import { lazy } from '@/utils/singleton';
import type { NumberFormat, PhoneLocale } from './phoneLocale';

/** Read once: "1.234" and "1,234" must never stand side by side. Other settings apply from the next start. */
const readLocales = lazy(getLocales);

/** The user's preferred languages, the first one first. Never empty. */
export function getPhoneLocales(): PhoneLocale[] {
  return readLocales().map(locale => ({
    languageTag: locale.languageTag,
    languageCode: locale.languageCode ?? 'en',
    scriptCode: locale.languageScriptCode ?? undefined,
    countryCode: locale.languageRegionCode ?? undefined,
    isRTL: locale.textDirection === 'rtl',
  }));
}

export function getNumberFormat(): NumberFormat {
  const [locale] = readLocales();
  const { decimalSeparator, digitGroupingSeparator } = locale ?? {};
  // These separators only go with Arabic digits.
  return {
    decimalSeparator: decimalSeparator === '\u066b' ? '.' : (decimalSeparator ?? '.'),
    groupingSeparator: digitGroupingSeparator === '\u066c' ? ',' : (digitGroupingSeparator ?? ','),
  };
}

export const isLaidOutRightToLeft = () => I18nManager.isRTL;

const RELOADED_FOR = 'layoutDirection.reloadedFor';

/**
 * Phones only change the layout direction when the app starts, so it is restarted. Only once: a phone that ignores the
 * change must not restart forever.
 */
export function setLayoutDirection(isRTL: boolean): void {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
  const store = getMmkv();
  const direction = isRTL ? 'rtl' : 'ltr';
  if (I18nManager.isRTL === isRTL) {
    store.remove(RELOADED_FOR);
  } else if (store.getString(RELOADED_FOR) !== direction) {
    store.set(RELOADED_FOR, direction);
    restartApp('The layout direction has changed.');
  }
}
