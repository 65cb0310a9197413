import { i18n } from './i18n';

/** The translation service, for screens: `const { t } = useTranslation()`. */
export const useTranslation = () => i18n;
