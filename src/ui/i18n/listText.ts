import { i18n } from './i18n';

/** Names after each other: "A, B", or "A、B". */
export const toListText = (names: Iterable<string>): string => [...names].join(i18n.t('cmm_listSeparator'));
