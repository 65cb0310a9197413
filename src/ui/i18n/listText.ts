import { i18n } from './i18n';

/** Joins names: "A, B", or "A、B". Missing ones are left out. */
export const toListText = (names: Iterable<string | undefined>): string =>
  [...names].filter(Boolean).join(i18n.t('cmm_listSeparator'));

/** Joins sentences. After full-width punctuation, there is no space. */
export const toSentences = (...sentences: readonly (string | false | 0 | undefined)[]): string =>
  sentences
    .filter(Boolean)
    .join(' ')
    .replace(/([。！？]) /g, '$1');
