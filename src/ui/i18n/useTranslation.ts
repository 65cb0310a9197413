import { i18n } from './i18n';

/** Translates texts in components: `const { t } = useTranslation()`. */
export const useTranslation = () => i18n;
