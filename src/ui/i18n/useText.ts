import { i18n } from './i18n';
import type { TextKey } from './translations';

/** What a component shows that takes a ready text or a key: the text, else the key's, else the key itself. */
export function useText(text?: string, key?: string): string {
  if (text || !key) return text ?? '';
  const translated = i18n.t(key as TextKey);
  return translated.includes('missing') ? key : translated;
}
