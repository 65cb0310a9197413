/*
 * Names the sections and entries of the settings in Simplified Chinese, under the keys of the
 * English table.
 */
import type { settings as english } from '../en/settings';

/**
 * A key missing here fails type checking.
 */
export const settings: Record<keyof typeof english, string> = {
  settings_title_display: '通用',
  settings_title_switchFiat: '货币',
  settings_title_card: '卡片',
  settings_title_security: '保护',
  set_title_about: '帮助与关于',
  settings_title_affiliateprogram: '推荐我们，获得奖励',
  settings_title_selfDiagnosis: '自检',
  settings_des_selfDiagnosis: '遇到问题时使用',
  cmm_privacyPolicy: '隐私政策',
};
