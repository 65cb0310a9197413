import { reloadAppAsync } from 'expo';
import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';
import { getMmkv } from '@/platform/keyValueStore';
import type { NumberFormat, PhoneLocale } from './phoneLocale';

/** The preferred languages, the first one first. There is always one. */
export function getPhoneLocales(): PhoneLocale[] {
  return getLocales().map(locale => ({
    languageTag: locale.languageTag,
    languageCode: locale.languageCode ?? 'en',
    scriptCode: locale.languageScriptCode ?? undefined,
    countryCode: locale.languageRegionCode ?? undefined,
    isRTL: locale.textDirection === 'rtl',
  }));
}

export function getNumberFormat(): NumberFormat {
  const [locale] = getLocales();
  const { decimalSeparator, digitGroupingSeparator } = locale ?? {};
  // These stand between Arabic digits alone.
  return {
    decimalSeparator: decimalSeparator === '\u066b' ? '.' : (decimalSeparator ?? '.'),
    groupingSeparator: digitGroupingSeparator === '\u066c' ? ',' : (digitGroupingSeparator ?? ','),
  };
}

export const isLaidOutRightToLeft = () => I18nManager.isRTL;

const RELOADED_FOR = 'layoutDirection.reloadedFor';

/**
 * Phones lay out anew only at a start, so a change starts the application again: once, for a phone that refuses
 * the direction must not start for ever.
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
    void reloadAppAsync('The layout direction has changed.');
  }
}
