/*
 * Gives the Arabic section titles of the settings screen, keyed like the English table.
 */
import type { settings as english } from '../en/settings';

/**
 * Values are short labels without placeholders; settings_des_selfDiagnosis is the line that
 * explains its title.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: 'عام',
  settings_title_switchFiat: 'العملة المحلية',
  settings_title_card: 'البطاقة',
  settings_title_security: 'الحماية',
  set_title_about: 'المساعدة وعن التطبيق',
  settings_title_affiliateprogram: 'أوصِ بنا واكسب',
  settings_title_selfDiagnosis: 'الفحص الذاتي',
  settings_des_selfDiagnosis: 'عندما لا يعمل شيء ما',
  cmm_privacyPolicy: 'سياسة الخصوصية',
};
