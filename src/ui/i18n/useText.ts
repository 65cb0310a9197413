import { i18n } from './i18n';
import type { TextKey } from './translations';

/** Returns the text if there is one, or else the translation of the key, or else the key itself. */
export function useText(text?: string, key?: string): string {
  if (text || !key) return text ?? '';
  const translated = i18n.t(key as TextKey);
  return translated.includes('missing') ? key : translated;
}
