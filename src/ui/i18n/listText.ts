import { i18n } from './i18n';

/** Names after each other: "A, B", or "A、B". */
export const toListText = (names: Iterable<string>): string => [...names].join(i18n.t('cmm_listSeparator'));

/** Sentences after each other. Where they end with a full-width mark, no space follows. */
export const toSentences = (...sentences: readonly (string | false | 0 | undefined)[]): string =>
  sentences
    .filter(Boolean)
    .join(' ')
    .replace(/([。！？]) /g, '$1');
