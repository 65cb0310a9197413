/*
 * Supplies the Traditional Chinese texts for the settings page: section titles and entries for
 * currency, card, protection, self-diagnosis and the privacy policy.
 */
import type { settings as english } from '../en/settings';

export const settings: Record<keyof typeof english, string> = {
  settings_title_display: '一般',
  settings_title_switchFiat: '貨幣',
  settings_title_card: '卡片',
  settings_title_security: '保護',
  set_title_about: '說明與關於',
  settings_title_affiliateprogram: '推薦我們，賺取獎勵',
  settings_title_selfDiagnosis: '自我檢測',
  settings_des_selfDiagnosis: '遇到問題時使用',
  cmm_privacyPolicy: '隱私權政策',
};
