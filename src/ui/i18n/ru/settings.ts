/*
 * Supplies the Russian labels of the settings list, keyed by the English table, which is imported
 * as a type and so adds nothing at run time.
 */
import type { settings as english } from '../en/settings';

/**
 * A key missing here, or one that English lacks, stops compilation.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'Основные',
  settings_title_switchFiat: 'Валюта',
  settings_title_card: 'Карта',
  settings_title_security: 'Безопасность',
  set_title_about: 'Помощь и сведения',
  settings_title_affiliateprogram: 'Рекомендуйте и зарабатывайте',
  settings_title_selfDiagnosis: 'Самопроверка',
  settings_des_selfDiagnosis: 'Если что-то не работает',
  cmm_privacyPolicy: 'Политика конфиденциальности',
};
